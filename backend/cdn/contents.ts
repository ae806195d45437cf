/**
 * What a pack shows of its contents, by the words in its name: the first line that fits counts.
 * Each names a drawing and its colour.
 */
const contents: readonly (readonly [words: RegExp, drawing: string, colour: string])[] = (
  [
    // What something is made into says more than what it is made of.
    ['ice cream|tubs|cone|kulfi|berry stick|almond bar', 'cone', 'f2b8a8'],
    [
      'noodle|pasta|spaghetti|fettuccine|tagliatelle|penne|fusilli|macaroni|lasagne|gnocchi|vermicelli|momos',
      'noodles',
      'f0d28a',
    ],
    ['soup', 'soup', 'd9694a'],
    ['chips|nachos|khakhra|murukku|ragi sticks', 'chips', 'efbf62'],
    ['popcorn|makhana|puffs', 'popcorn', 'd9705f'],
    ['cookie|biscuit|cracker|creams', 'cookie', 'd9a468'],
    ['muffin|cake|baking$|baking powder|vanilla', 'cake', 'b9795a'],
    ['tea\\b|chai', 'cup', 'b9713f'],
    ['coffee|brew', 'bean', '7b5340'],
    ['malt|badam drink|kesar drink|cocoa powder', 'cup', '8a5c43'],
    ['chocolate|choco|cocoa|hazelnut', 'chocolate', '7b5340'],
    [
      'candy|candies|mints?$|mint drops|toffee|indian sweets|peda|ladoo|katli|papdi|mysore|gulab',
      'sweet',
      'e39a7b',
    ],
    ['rusk|toast|bread|crumbs|^spreads$|jams spreads', 'loaf', 'cf9a5e'],
    ['chapati|paratha|naan|tortilla|flatbread', 'roti', 'ecc98f'],
    [
      'batter|fresh mixes|instant mixes|ready meals|upma|khichdi|biryani bowl|adai',
      'bowl',
      'f6ecd2',
    ],
    [
      'flour|atta|maida|besan|wheat|rava|semolina|oat|muesli|granola|flakes$|barley|millet|cereal|porridge|bars$|ragi|jowar|bajra|breakfast',
      'wheat',
      'ddb062',
    ],
    ['red rice|red poha|black rice', 'bowl', 'b07a68'],
    ['rice bran oil', 'drop', 'efb944'],
    ['rice|basmati|biryani basmati|samba|poha|dhokla', 'bowl', 'f6ecd2'],
    ['ketchup|tomato|salsa|gongura|barbecue|sauces', 'tomato', 'dd5f45'],
    ['rajma|masoor|kidney|black eyed', 'bowl', 'b5624a'],
    ['moong|whole pulses|sprouts|shoots', 'bowl', '9db36a'],
    [
      '.*\\bdals?\\b|kabuli|kala|chole|bhujia|namkeen|cornflake|horse gram|soya|pulses|roasted chana|healthy',
      'bowl',
      'e6b04c',
    ],
    ['peas|beans|mixed vegetables|frozen vegetables', 'peas', '7fae5e'],
    ['cheese|cheddar|gouda|mozzarella|parmesan|brie|slices|gourmet', 'cheese', 'f2c45c'],
    ['butter$|butter cream', 'butter', 'f5d774'],
    ['curd$|curd paneer butter|yoghurt|fresh cream', 'glass', 'fffaf0'],
    ['paneer|tofu|feta|sugar|salt$', 'cubes', 'efe3cc'],
    ['jaggery', 'cubes', 'c98d4c'],
    ['almond|cashew|pistachio|walnut|peanut|nuts|trail|roasted mixed', 'nut', 'c9935c'],
    [
      'bathroom|cleaner|dishwash|degreaser|disinfect|vegetable wash|tap shine|floor|kitchen$|home cleaning|detergent|remover|starch|whitener|bags|scrub pads|scrubber|wool',
      'bubbles',
      '7cb8cf',
    ],
    [
      'shampoo|soap|wash$|lotion|gel$|conditioner|serum|hair|hand cream|sun cream|scrub|mist|spray|softener|skin care|bath|air',
      'flower',
      'e8a3b5',
    ],
    ['diaper|pants|newborn|baby|wipes|pads|cotton', 'duck', 'f5cf62'],
    ['towel|tissue|foil|paper|film', 'roll', 'b9c9c4'],
    ['fabric|laundry', 'shirt', '8fb9c9'],
    ['onion', 'onion', 'b5677a'],
    ['lime|lemon|citrus', 'lemon', 'efd04e'],
    ['orange|marmalade|juices', 'citrus', 'f2984a'],
    ['mango', 'mango', 'f2b13e'],
    ['banana', 'banana', 'f4d15a'],
    ['pineapple|cut peeled', 'pineapple', 'efbf4c'],
    ['dried|raisin|fig|dates?\\b|apricot', 'nut', '9a6248'],
    ['apple|mixed fruit|fruit', 'apple', 'd5564c'],
    ['pomegranate', 'pomegranate', 'c2475c'],
    ['strawberry|jam|berry', 'strawberry', 'dd5560'],
    ['guava', 'round', 'b5cf7a'],
    ['coconut', 'coconut', 'ffffff'],
    ['carrot', 'carrot', 'ee9148'],
    ['beet', 'beet', 'a3405c'],
    ['potato|fries|wedges|aloo|tikki|frozen snacks', 'potato', 'd6b078'],
    ['corn', 'corn', 'f2cb55'],
    ['garlic', 'garlic', 'ffffff'],
    ['ginger', 'ginger', 'd9b36c'],
    ['prawn|squid|crab', 'prawn', 'ee9a80'],
    ['fish|fillet|ready to fry', 'fish', '8fb0ba'],
    ['sausage|salami|cold cuts', 'sausage', 'cf7a66'],
    ['chicken|marinated', 'chicken', 'e0a071'],
    ['chilli|masala|spic|pepper|pickle|blends', 'chilli', 'd5523f'],
    ['honey|syrup|ghee|oils?\\b|turmeric|mustard|cold pressed|olive', 'drop', 'efb944'],
    [
      'mint|toothpaste|tulsi|basil|oregano|methi|herb|coriander|neem|green|microgreen|aloe|spinach|cardamom|oral|mouth',
      'herb',
      '7fae6e',
    ],
    ['seeds?\\b|cumin|asafoetida|powder', 'bowl', 'b98d55'],
    ['cola|fizz|ale|juice|sugarcane|soft drinks|fresh pressed|tamarind', 'glass', 'e0925a'],
    ['buttermilk|lassi|milk|cream|drinks?\\b|chutney', 'glass', 'fffaf0'],
    ['water', 'drop', '8cc3da'],
    ['soy|dip|mayo|hummus|island', 'bowl', 'e9cf9c'],
  ] as const
).map(([words, drawing, colour]) => [new RegExp(`\\b(?:${words})`), drawing, colour]);

/**
 * The table is read from the top, so its order is part of the rule. "Tomato Soup" fits both the
 * soup and the tomato line and gets the soup, which stands first. "Rice Bran Oil" gets a drop only
 * because its line precedes the one for rice. A new line must therefore stand above any broader
 * one that would catch the same names.
 */
export function contentsOf(name: string): { drawing: string; colour: string } | undefined {
  // The patterns are written in lower case and carry no flag to ignore case, so "Ragi Flour" would
  // miss "flour" without this step.
  const text = name.toLowerCase();
  // Words must start at a word boundary but may run on: "potato" fits "potatoes", while "apple"
  // cannot fit inside "pineapple". Where the end matters the pattern says so itself: "butter$"
  // takes "salted butter" but lets "butter chicken" go on down to the chicken line. The
  // expressions have no global flag, so test keeps no position between calls and they can be
  // shared by all requests.
  const found = contents.find(([words]) => words.test(text));
  // A name that fits no line gives undefined, and so does an empty one, since it has no word
  // boundary. The drawing code counts on this to leave the plate off when there is no label
  // either. The drawing is a key into the loose articles there; a key missing from them would
  // leave an empty space on the plate. The colour is six hex digits without the hash, the form
  // that the colour functions take.
  return found && { drawing: found[1], colour: found[2] };
}
