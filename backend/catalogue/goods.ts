/**
 * What the shop sells. A line with `#` opens a category: name, colour, brands, pack sizes, diet.
 * Each line below it is an aisle, with its package and perhaps its own pack sizes: then the goods,
 * each with the price of its smallest pack, and for loose goods a form and a colour of their own.
 */
export const goods = `
# Fresh Vegetables / 7fb069 / farm / weight / VEG
Everyday Vegetables (round): Tomato 18 tomato e2614a, Onion 16 onion b5677a, Potato 15 potato d6b078, Carrot 24 carrot ee9148, Cucumber 17 gourd 74a860
Gourds & Beans (long): Bottle Gourd 22 gourd a9cc82, Ridge Gourd 28 gourd 7ba25e, French Beans 30 beans 6ba25c, Ladies Finger 24 beans 7fa65a
Peppers & Exotics (round): Green Capsicum 32 capsicum 74ac5e, Red Bell Pepper 58 capsicum d9574a, Broccoli 64 broccoli 5f9c62, Sweet Corn 26 corn f4cc58
Roots & Tubers (bulb): Beetroot 21 beet a3405c, Radish 19 carrot f3ece6, Sweet Potato 27 potato c97f68, Ginger 22 ginger d9b57a

# Fresh Fruits / f4a259 / farm / weight / VEG
Tropical Fruits (long): Robusta Banana 24 banana f6d462, Yelakki Banana 38 banana f2c84c, Papaya 34 papaya f4a158, Mango 64 mango f2b13e
Apples & Pears (round): Royal Red Apple 68 apple d4544b, Green Apple 82 apple a8cb68, Garden Pear 62 pear ced37c, Pomegranate 74 pomegranate c2475c, Guava 33 round bdd180
Citrus (round): Nagpur Orange 44 citrus f49a4a, Sweet Lime 36 citrus cdd260, Lemon 18 lemon f3da5c, Kinnow 40 citrus f18a45
Berries & Melons (berry): Black Grapes 58 berry 74567f, Green Grapes 52 berry a4c65a, Strawberry 96 strawberry df5560, Watermelon 39 melon 6aa36a

# Leafy Greens & Herbs / 5c9f6a / farm / bunch / VEG
Greens (leaf): Spinach 14 greens 5c9a5c, Fenugreek Leaves 16 herb 74a95f, Amaranth 15 greens a05a72, Lettuce 38 lettuce 9cc66c
Herbs (leaf): Coriander 10 herb 68a85c, Mint Leaves 9 herb 5fa67c, Curry Leaves 7 herb 5b8f58, Dill 12 herb 85b46c, Basil 28 greens 69a65e
Sprouts & Microgreens (tub): Moong Sprouts 28, Mixed Sprouts 32, Radish Microgreens 74, Sunflower Shoots 79
Cut & Peeled (tub): Peeled Garlic 36, Grated Coconut 42, Soup Mix 38, Cut Pineapple 56

# Milk / 6fa8dc / dairy / litre / VEG
Pouch Milk (pouch): Toned Milk 27, Full Cream Milk 34, Cow Milk 29, Double Toned Milk 25
Farm Milk (bottle): A2 Cow Milk 58, Buffalo Milk 46, Organic Milk 52, Lactose Free Milk 60, Goat Milk 88
Long Life Milk (carton): Slim Milk 38, Homogenised Milk 36, Gold Milk 40, Travel Milk 34
Plant Drinks (carton): Almond Drink 98, Oat Drink 110, Soy Drink 72, Coconut Drink 94

# Curd, Paneer & Butter / 8ecae6 / dairy / weight / VEG
Curd (tub): Thick Curd 32, Farm Curd 38, Probiotic Curd 42, Greek Yoghurt 88
Paneer & Tofu (box): Fresh Paneer 92, Malai Paneer 104, Firm Tofu 68, Smoked Tofu 86
Butter & Cream (box): Salted Butter 62, White Butter 78, Garlic Butter 84, Fresh Cream 56
Buttermilk & Lassi (bottle, drink): Spiced Buttermilk 16, Sweet Lassi 24, Mango Lassi 30, Rose Milk 28

# Cheese & Spreads / f6c667 / dairy / small / VEG
Slices & Cubes (box): Cheese Slices 78, Cheese Cubes 84, Smoked Slices 96, Pepper Slices 92
Cooking Cheese (pouch): Pizza Mozzarella 98, Grated Cheddar 106, Parmesan Shavings 164, Cheese Blend 112
Spreads (tub): Cream Cheese 88, Chilli Cheese Spread 76, Herb Cheese Spread 78, Peanut Butter 92
Gourmet (box): Aged Gouda 188, Soft Feta 172, Young Cheddar 158, Truffle Brie 236

# Eggs & Poultry / e9b872 / coast / dozen / NONVEG
Eggs (eggs): White Eggs 44 eggs f7efe2, Brown Eggs 62 eggs dfae82, Free Range Eggs 78 eggs ebcba5, Country Eggs 84 egg e3b78d, Quail Eggs 58 egg eae0cb
Fresh Chicken (tub, weight): Curry Cut Chicken 108 chicken eeb896, Boneless Chicken Breast 148, Chicken Drumsticks 132 chicken e8ae88, Chicken Mince 126
Marinated (pouch, weight): Tandoori Chicken 168, Pepper Chicken 164, Lemon Herb Chicken 172, Chicken Tikka 176
Cold Cuts (pouch, small): Chicken Salami 88, Chicken Sausage 96 sausage cf7f6a, Smoked Slices 104 sausage c47868, Chicken Nuggets 118

# Fish & Seafood / 5fa8a6 / coast / weight / NONVEG
River Fish (tub): Rohu Curry Cut 118 fish d99a86, Catla Steaks 126 fish 8fa9b5, Tilapia Fillet 148 fish a3b79c, Basa Fillet 156
Sea Fish (tub): Seer Fish Steaks 268 fish 86a8bd, Pomfret Whole 248 fish b3bccb, Mackerel Cleaned 124 fish 76a3a3, Sardines 96 fish 9db1c4
Prawns & Squid (tub): Medium Prawns 214 prawn f0a389, Tiger Prawns 289 prawn e58b6f, Squid Rings 186, Crab Cuts 196
Ready to Fry (box): Fish Fingers 142, Prawn Bites 168, Fish Cutlets 134, Masala Fillet 158

# Bread & Buns / d9a066 / bakery / pack / VEG
Sandwich Bread (loaf): Whole Wheat Bread 42 loaf cf9a5e, Milk Bread 36 loaf e3b678, Multigrain Bread 54 loaf b98a5e, Brown Bread 44 loaf b57f55, Sourdough 96 loaf d3a06a
Buns & Pav (loaf): Burger Buns 34 bun dba265, Soft Pav 28 bun e2b274, Hot Dog Rolls 36 bun d69a5c, Sesame Buns 40 bun cf9152
Flatbreads (pouch): Wheat Chapati 58, Malabar Paratha 72, Garlic Naan 84, Corn Tortilla 96
Rusk & Toast (pouch): Elaichi Rusk 46, Wheat Rusk 44, Garlic Toast 62, Bread Crumbs 48

# Biscuits & Cookies / c98b5e / bakery / small / VEG
Cookies (box): Butter Cookies 46, Oat Raisin Cookies 58, Choco Chip Cookies 62, Cashew Cookies 66, Ragi Cookies 56
Cream Biscuits (pouch): Vanilla Creams 24, Orange Creams 24, Cocoa Creams 28, Coconut Creams 26, Lemon Creams 24
Crackers (box): Salted Crackers 32, Cheese Crackers 42, Jeera Crackers 30, Seeded Crackers 68
Cakes & Muffins (box): Fruit Cake 64, Banana Muffins 78, Marble Cake 72, Tea Cake 58

# Batter & Fresh Mixes / e7c8a0 / kitchen / weight / VEG
Batter (pouch): Idli Dosa Batter 48, Ragi Dosa Batter 54, Rava Idli Batter 52, Adai Batter 58
Chutneys (tub): Coconut Chutney 42, Tomato Chutney 38, Peanut Chutney 40, Mint Chutney 36
Fresh Pasta (box): Egg Free Fettuccine 96, Spinach Tagliatelle 104, Beet Gnocchi 118, Fresh Lasagne 124
Ready Meals (box): Veg Biryani Bowl 128, Rajma Rice Bowl 112, Millet Khichdi 98, Lemon Rice 86

# Breakfast Cereals / f2a65a / grain / weight / VEG
Oats (box): Rolled Oats 64, Masala Oats 58, Steel Cut Oats 92, Instant Oats 60
Flakes & Muesli (box): Corn Flakes 88, Fruit Muesli 146, Nut Muesli 158, Cocoa Flakes 104, Ragi Flakes 94
Granola & Bars (pouch): Honey Granola 168, Cocoa Granola 174, Seed Bars 92, Date Bars 88
Porridge (pouch): Broken Wheat 36, Ragi Malt 84, Barley Porridge 66, Millet Porridge 72

# Rice / e5d4a1 / grain / bulk / VEG
Everyday Rice (sack): Sona Masoori Rice 68, Steamed Rice 62, Idli Rice 54, Brown Rice 84
Basmati (pouch): Long Grain Basmati 118, Aged Basmati 146, Broken Basmati 74, Biryani Basmati 132
Heritage Rice (pouch): Red Rice 96, Black Rice 168, Bamboo Rice 188, Jeera Samba Rice 128
Poha & Puffed Rice (pouch, weight): Thick Poha 34, Thin Poha 32, Puffed Rice 26, Red Poha 44

# Atta & Flours / dcb67f / grain / bulk / VEG
Wheat Atta (flour): Chakki Atta 58, Multigrain Atta 76, Khapli Atta 108, Sharbati Atta 72
Millet Flours (flour): Ragi Flour 54, Jowar Flour 58, Bajra Flour 52, Mixed Millet Flour 78
Other Flours (flour): Besan 72, Maida 42, Rice Flour 44, Corn Flour 48
Semolina & Vermicelli (pouch): Fine Rava 38, Bombay Rava 40, Roasted Vermicelli 46, Ragi Vermicelli 58

# Dals & Pulses / e0a458 / grain / weight / VEG
Dals (pouch): Toor Dal 78, Moong Dal 72, Urad Dal 76, Masoor Dal 58, Chana Dal 52
Whole Pulses (pouch): Green Moong 70, Kabuli Chana 82, Kala Chana 54, Rajma 86
Beans & Peas (pouch): Black Eyed Peas 66, Dried Green Peas 48, Soya Chunks 54, Horse Gram 46
Organic Pulses (pouch): Organic Toor Dal 108, Organic Moong Dal 102, Organic Urad Dal 106, Organic Rajma 124

# Oils & Ghee / f2c14e / kitchen / litre / VEG
Everyday Oils (bottle): Sunflower Oil 82, Rice Bran Oil 88, Groundnut Oil 104, Mustard Oil 92
Cold Pressed (bottle): Cold Pressed Coconut Oil 168, Cold Pressed Sesame Oil 184, Cold Pressed Groundnut Oil 172, Safflower Oil 158
Olive & Speciality (bottle): Extra Virgin Olive Oil 326, Light Olive Oil 268, Avocado Oil 388, Flaxseed Oil 244
Ghee (jar): Cow Ghee 318, Buffalo Ghee 294, A2 Ghee 486, Flavoured Ghee 342

# Masalas & Spices / d1603d / spice / small / VEG
Spice Powders (box): Turmeric Powder 24, Red Chilli Powder 34, Coriander Powder 26, Cumin Powder 42, Pepper Powder 78, Asafoetida 64
Blends (box): Garam Masala 48, Sambar Powder 42, Chole Masala 46, Biryani Masala 52
Whole Spices (jar): Cumin Seeds 46, Mustard Seeds 18, Black Pepper 88, Green Cardamom 214
Herbs & Seasoning (jar): Oregano 62, Chilli Flakes 54, Mixed Herbs 68, Kasuri Methi 36

# Salt, Sugar & Jaggery / c9cba3 / spice / bulk / VEG
Salt (pouch): Iodised Salt 22, Rock Salt 48, Black Salt 42, Sea Salt 58
Sugar (pouch): White Sugar 48, Brown Sugar 74, Raw Sugar 62, Icing Sugar 68
Jaggery (box): Powdered Jaggery 68, Jaggery Block 62, Palm Jaggery 118, Jaggery Cubes 84
Honey & Syrups (jar, weight): Forest Honey 146, Multiflora Honey 128, Date Syrup 134, Maple Style Syrup 168

# Dry Fruits & Nuts / b08968 / spice / weight / VEG
Nuts (jar): Almonds 214, Cashews 236, Pistachios 288, Walnuts 264, Peanuts 46
Raisins & Figs (pouch): Raisins 96, Dried Figs 228, Dried Apricots 214, Dates 118
Seeds (pouch): Pumpkin Seeds 146, Chia Seeds 124, Sunflower Seeds 88, Flax Seeds 62
Roasted & Mixed (jar): Salted Cashews 258, Smoked Almonds 246, Trail Mix 198, Berry Mix 224

# Pickles, Sauces & Jams / c8553d / kitchen / weight / VEG
Pickles (jar): Mango Pickle 68, Lime Pickle 62, Garlic Pickle 74, Mixed Pickle 66, Gongura Pickle 78
Sauces (bottle): Tomato Ketchup 58, Chilli Sauce 48, Soy Sauce 46, Barbecue Sauce 92
Jams & Spreads (jar): Mixed Fruit Jam 84, Strawberry Jam 92, Orange Marmalade 96, Hazelnut Spread 188
Dips & Dressings (tub): Classic Hummus 98, Garlic Mayo 84, Salsa 92, Thousand Island 96

# Noodles, Pasta & Soups / f4845f / kitchen / pack / VEG
Noodles (pouch): Masala Noodles 28, Atta Noodles 34, Hakka Noodles 44, Ragi Noodles 52
Pasta (pouch): Penne 68, Fusilli 68, Spaghetti 74, Macaroni 58
Soups (box): Tomato Soup 42, Sweet Corn Soup 42, Mushroom Soup 48, Hot & Sour Soup 44
Instant Mixes (box): Upma Mix 46, Poha Mix 44, Gulab Jamun Mix 78, Dhokla Mix 58

# Snacks & Namkeen / f29e4c / snack / small / VEG
Chips (pouch): Salted Potato Chips 22, Masala Chips 22, Banana Chips 48, Beetroot Chips 62, Nachos 54
Namkeen (pouch): Aloo Bhujia 42, Moong Dal Namkeen 44, Cornflake Mixture 46, Murukku 52
Popcorn & Makhana (pouch): Butter Popcorn 34, Caramel Popcorn 62, Peri Peri Makhana 98, Mint Makhana 96
Healthy Snacks (pouch): Roasted Chana 36, Quinoa Puffs 58, Baked Ragi Sticks 48, Khakhra 52

# Chocolates & Sweets / 7b4b3a / snack / small / VEG
Chocolate Bars (bar): Milk Chocolate 58, Dark Chocolate 124, Almond Chocolate 92, Orange Chocolate 96
Candy & Mints (pouch): Fruit Candy 24, Mint Drops 18, Tamarind Candy 26, Coffee Toffee 28
Indian Sweets (box): Kaju Katli 168, Besan Ladoo 118, Milk Peda 124, Soan Papdi 92, Mysore Pak 134
Baking (box): Cocoa Powder 112, Choco Chips 98, Baking Powder 34, Vanilla Essence 58

# Ice Cream & Frozen / 9ad1d4 / snack / pack / VEG
Tubs (tub): Vanilla Ice Cream 148, Mango Ice Cream 164, Cocoa Fudge Ice Cream 178, Tender Coconut Ice Cream 188
Cones & Sticks (box): Choco Cone 42, Kulfi Stick 34, Berry Stick 38, Almond Bar 54
Frozen Snacks (pouch): Potato Wedges 98, French Fries 104, Veg Momos 118, Aloo Tikki 92
Frozen Vegetables (pouch): Frozen Peas 62, Frozen Corn 68, Mixed Vegetables 72, Frozen Spinach 58

# Tea & Coffee / a47148 / drink / small / VEG
Tea (box): Assam Tea 68, Masala Tea 84, Elaichi Tea 82, Dust Tea 54
Green & Herbal (box): Green Tea 128, Lemon Ginger Tea 134, Chamomile Tea 168, Tulsi Tea 118
Coffee (jar): Filter Coffee 88, Instant Coffee 146, Cold Brew Bags 198, Decaf Coffee 214
Malt Drinks (jar): Cocoa Malt 146, Classic Malt 138, Badam Drink Mix 164, Kesar Drink Mix 168

# Juices & Soft Drinks / ef767a / drink / drink / VEG
Juices (carton): Orange Juice 38, Mixed Fruit Juice 36, Guava Juice 34, Pomegranate Juice 48
Fresh Pressed (bottle): Pressed Apple Juice 78, Green Juice 88, Beet Juice 82, Carrot Beet Juice 84, Sugarcane Juice 62
Soft Drinks (bottle): Cola 28, Lemon Fizz 28, Orange Fizz 28, Ginger Ale 46, Tonic Water 52
Water & Coconut (bottle): Spring Water 18, Sparkling Water 42, Tender Coconut Water 54, Lemon Barley Water 46

# Baby Care / f7b2bd / care / pack / -
Diapers (pouch): Soft Pants S 248, Soft Pants M 268, Soft Pants L 288, Newborn Wraps 228
Baby Food (box): Rice Cereal 164, Apple Puree 72, Carrot Puree 72, Oat Cereal 172
Baby Bath (bottle, litre): Baby Wash 168, Baby Shampoo 174, Baby Lotion 188, Massage Oil 196
Wipes & More (pouch): Water Wipes 98, Soothing Wipes 92, Cotton Balls 54, Nursing Pads 148

# Bath & Personal Care / b79ced / care / small / -
Soaps & Washes (bar): Neem Soap 38, Sandal Soap 48, Rose Soap 44, Charcoal Soap 58, Body Wash 148
Hair Care (bottle): Mild Shampoo 118, Onion Hair Oil 164, Coconut Conditioner 142, Hair Serum 196
Oral Care (tube): Mint Toothpaste 54, Clove Toothpaste 58, Kids Toothpaste 64, Mouth Gel 88
Skin Care (tube): Aloe Gel 98, Sun Cream 246, Hand Cream 92, Face Scrub 124

# Home Cleaning / 5dade2 / home / litre / -
Floor & Surface (bottle): Pine Floor Cleaner 92, Citrus Floor Cleaner 94, Marble Cleaner 118, Disinfectant 104
Kitchen (bottle): Dishwash Gel 88, Lime Dishwash 84, Degreaser 126, Vegetable Wash 108
Bathroom (spray): Tile Cleaner 98, Glass Cleaner 82, Toilet Cleaner 78, Drain Cleaner 64, Tap Shine 112
Air & Pests (spray): Lavender Mist 124, Lemongrass Mist 124, Mosquito Spray 138, Ant Gel 96

# Laundry & Kitchen Needs / 48c9b0 / home / pack / -
Detergents (pouch): Detergent Powder 88, Liquid Detergent 148, Wool Wash 132, Detergent Bar 22
Fabric Care (bottle): Fabric Softener 118, Stain Remover 134, Starch 68, Whitener 42
Paper & Foil (box): Kitchen Towel 78, Facial Tissue 54, Aluminium Foil 92, Baking Paper 98
Bags & Tools (box): Garbage Bags 68, Scrub Pads 34, Steel Scrubber 28, Cling Film 84
`;

/**
 * One entry here serves each category that names it in the third field of its # line in goods, so
 * brands and claims are written once instead of per category. Fresh Vegetables, Fresh Fruits and
 * Leafy Greens & Herbs all name farm, so an edit to farm's lists concerns all three. Both lists
 * are readonly: code that wants to sort or shuffle them has to copy them first, or one category's
 * order would leak into the next.
 */
export interface House {
  /** Two of them make each of the goods. */
  brands: readonly string[];
  /**
   * The length differs from house to house: farm and dairy have three lines, the others two. Pick
   * by the list's own length, since a fixed index of 2 finds a line for farm but undefined for
   * coast. An empty list would leave nothing to pick.
   */
  claims: readonly string[];
}

/**
 * Every key has to match, letter for letter, a third field in goods. That link is plain text
 * inside a template string, so the type checker cannot catch a misspelt house, and the
 * Record<string, House> type accepts a key that does not exist and still promises a House.
 * Renaming a key means editing each # line that uses it: kitchen, for one, stands in Batter &
 * Fresh Mixes, Oils & Ghee, Pickles, Sauces & Jams and Noodles, Pasta & Soups. Each house keeps
 * four brands, so two different ones can be found for any of its goods.
 */
export const houses: Record<string, House> = {
  farm: {
    brands: ['Mudlark Farms', 'Dewpatch', 'Greenbarrow', 'Plumfield Growers'],
    claims: [
      'Picked at dawn, packed by noon',
      'Washed, sorted and ready to cook',
      'Grown without chemical sprays',
    ],
  },
  dairy: {
    brands: ['Brindlecow', 'Meadowbell', 'Whitepail', 'Cloverjug'],
    claims: [
      'From farms within a morning’s drive',
      'Tested at every step',
      'Chilled from farm to door',
    ],
  },
  coast: {
    brands: ['Harbourlight', 'Saltfeather', 'Henfold', 'Tidebasket'],
    claims: ['Cleaned, cut and packed on ice', 'Never frozen, always traceable'],
  },
  bakery: {
    brands: ['Crumbwell', 'Hearthloaf', 'Goldcrust Lane', 'Ovenbird Bakes'],
    claims: ['Baked overnight, soft by breakfast', 'No maida, no preservatives'],
  },
  kitchen: {
    brands: ['Tamarind Attic', 'Ladle & Leaf', 'Copperpan', 'Auntie Juniper'],
    claims: ['Small batches, home-style taste', 'Ready in ten minutes'],
  },
  grain: {
    brands: ['Millstone Road', 'Sheafwell', 'Barleybrook', 'Oxcart Grains'],
    claims: ['Stone ground and freshly milled', 'Cleaned twice, no stones, no dust'],
  },
  spice: {
    brands: ['Saffron Ladder', 'Cinderseed', 'Clovebox', 'Peppermast'],
    claims: ['Ground cold to keep the aroma', 'Single origin, hand sorted'],
  },
  snack: {
    brands: ['Crunchkite', 'Nibblewick', 'Jollytin', 'Munchberry Lane'],
    claims: ['Crisp to the last bite', 'Baked, not fried'],
  },
  drink: {
    brands: ['Kettlemoon', 'Hillmist', 'Fizzywren', 'Sunpress'],
    claims: ['No added colour or flavour', 'From small hill estates'],
  },
  care: {
    brands: ['Softfern', 'Lilywick', 'Petalmoss', 'Dewhazel'],
    claims: ['Gentle on skin, free of parabens', 'Made with plant oils'],
  },
  home: {
    brands: ['Sparkbroom', 'Tidynest', 'Brightpail', 'Lemonmop'],
    claims: ['Tough on stains, easy on hands', 'Plant based and septic safe'],
  },
};

/** Pack sizes from small to large, each with its price as a multiple of the smallest. */
export type Sizes = readonly (readonly [unit: string, times: number])[];

/**
 * The keys are the fourth field of a # line in goods, or the second word in an aisle's brackets,
 * which replaces the category's sizes. The first entry must stay the smallest pack with a factor
 * of 1, because the price in goods belongs to it. Tomato at 18 by weight gives 18 for 250 gm, 18 ×
 * 1.9 = 34.2 for 500 gm and 18 × 3.6 = 64.8 for 1 kg, before any rounding. Later factors stay
 * below the true ratio of the quantities, so a bigger pack costs less per unit: 1 kg is four times
 * 250 gm at 3.6 times the price.
 */
export const packs: Record<string, Sizes> = {
  weight: [
    ['250 gm', 1],
    ['500 gm', 1.9],
    ['1 kg', 3.6],
  ],
  small: [
    ['100 gm', 1],
    ['200 gm', 1.9],
    ['500 gm', 4.5],
  ],
  bulk: [
    ['1 kg', 1],
    ['5 kg', 4.7],
    ['10 kg', 9.1],
  ],
  bunch: [
    ['1 bunch', 1],
    ['2 bunches', 1.9],
  ],
  litre: [
    ['500 ml', 1],
    ['1 L', 1.9],
    ['2 L', 3.7],
  ],
  drink: [
    ['200 ml', 1],
    ['600 ml', 2.6],
    ['1 L', 4.1],
  ],
  pack: [
    ['1 Pkt', 1],
    ['2 Pkt', 1.9],
    ['4 Pkt', 3.7],
  ],
  dozen: [
    ['6 pc', 1],
    ['12 pc', 1.9],
    ['30 pc', 4.6],
  ],
};

/**
 * A flat list that ties no place to a house, brand or category, so a name added here is a
 * candidate for any goods that draw on it. Unlike the lists in houses it is an ordinary mutable
 * array, so sorting it in place would change it for every importer.
 */
export const origins = ['Nilgiris', 'Kolar', 'Ratnagiri', 'Nashik', 'Coorg', 'Kangra', 'Hosur'];
