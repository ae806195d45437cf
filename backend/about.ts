/*
 * Answers one request of signed-in customers with fixed content: a banner and a list of widgets.
 * Small builders shape the entries once, while the module loads, and the handler hands out the
 * same list each time. The cards and the questions meet through shared ids, so a card's action
 * names the question that answers it.
 */
import type { Api } from './api.ts';

/**
 * A question carries one of these as its `id`, and a card may carry the same one as its `action`.
 * Taking both from here keeps them equal; `delivery` has a question but no card.
 */
const answers = {
  freshness: 'about-faq-freshness',
  delivery: 'about-faq-delivery',
  returns: 'about-faq-returns',
};

/** What the company tells of itself. */
export function about(api: Api): void {
  api.on('GET accounts/v1/about', () => ({
    bannerImage: 'scenes/greens-basket/6fa35a-dba36c/farm.jpg',
    widgets,
  }));
}

/**
 * `title` may be left out, as the closing quote does; it is then undefined and JSON drops the
 * member.
 */
const widget = (widgetType: string, items: object[], title?: string) => ({
  widgetType,
  widgetData: { title, items },
});

const card = (title: string, image: string, text: string, action: string) => ({
  title,
  image,
  label: [{ texts: [{ text }] }],
  cta: { text: 'Read more', action },
});

/**
 * The sentences after the title are gathered into one untitled block: two of them give one `data`
 * entry with two `sentences`.
 */
const question = (id: string, title: string, ...sentences: string[]) => ({
  id,
  title,
  data: [{ title: '', sentences }],
});

/**
 * Built as the module loads, so the `const` builders must stand above it.
 */
const widgets = [
  widget(
    'cardWithMultipleItem',
    [
      {
        title: 'Picked for you',
        body: ['Harvested the evening before', 'Sorted by hand, twice'],
        image: 'products/greens/6fa35a/fresh/spinach-1.jpg',
      },
      {
        title: 'At your door by seven',
        body: ['Order by 11 PM', 'No ringing unless you ask for it'],
        image: 'products/milk/8fb3c4/fresh/morning-milk-1.jpg',
      },
    ],
    'What we promise',
  ),
  widget(
    'curatedCollection',
    [{ banner: 'banners/6fa35a/fresh-from-the-farms.jpg', cta: { text: 'Explore all' } }],
    'The whole shop',
  ),
  widget(
    'singleColouredCard',
    [{ body: 'We buy from 214 farms around the city, and pay them within three days.' }],
    'Fair to farmers',
  ),
  widget(
    'multipleCard',
    [
      card(
        'How fresh is fresh?',
        'products/carrot/ee9148/fresh/carrots-1.jpg',
        'Most greens travel less than 80 km. ',
        answers.freshness,
      ),
      card(
        'Something not right?',
        'products/apple/d5695c/fresh/apples-1.jpg',
        'Tell us within a day and the money is back in your wallet. ',
        answers.returns,
      ),
    ],
    'Good to know',
  ),
  widget(
    'faqSection',
    [
      question(
        answers.freshness,
        'How do you keep everything fresh?',
        'Greens are harvested in the evening and kept cool all night.',
        'What is not sold in a day goes to community kitchens.',
      ),
      question(
        answers.delivery,
        'When does my order come?',
        'Between five and seven in the morning, when you order by 11 PM.',
      ),
      question(
        answers.returns,
        'What if an item is not good?',
        'Send us a photo from the order’s help page.',
        'The refund reaches your wallet the same day.',
      ),
    ],
    'Questions and answers',
  ),
  widget('calloutQuote', [
    {
      title: 'Still curious?',
      subtitle: 'We are happy to answer from six to ten.',
      cta: { text: 'Chat with us' },
    },
  ]),
];
