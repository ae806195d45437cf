/*
 * Serves the help pages one level at a time and stores the ratings customers give to answers. A
 * request names either a root, which picks the order help or the list of questions, or a node id,
 * which is looked up in the closing nodes and then in the question tree. The order help is built
 * per account from its latest deliveries, while the question home is one shared object, so it is
 * copied before anything in it is changed.
 */
import type { Api } from '../api.ts';
import { closingNodes } from '../close-account.ts';
import { Refusal } from '../envelope.ts';
import { deliveriesOf } from '../orders/delivery.ts';
import { customerState } from '../state.ts';
import { dayFromNow } from '../text.ts';
import type { Account } from '../world.ts';
import { canComplain } from './complaint-form.ts';
import { type HelpNode, entry, questionNode, topics } from './questions.ts';

const HOME = 25;
const OTHER_ISSUES = 40;
const RECENT = 2;

interface NodeRequest {
  node_id: number;
  root_node_type?: 'faq_nodes' | 'complaint_creation';
}

interface Rating {
  node_id: number;
  faq_rating: string;
}
const ratingsOf = customerState<{ ratings: Rating[] }>('helpRatings', () => ({ ratings: [] }));

/** The help topics, level by level. */
export function help(api: Api): void {
  api.on<NodeRequest>(
    'POST self-serve/v1/faq/nodes/fetch',
    ({ account, body: { node_id: id, root_node_type: root } }) => {
      // A root wins over node_id, which the schema still requires but which is then not read.
      if (root === 'complaint_creation') return orderHelp(account);
      if (root === 'faq_nodes') return faqHome;
      // These two ids are answered before the tree is searched, so no topic or question may use 25
      // or 40.
      if (id === HOME || id === OTHER_ISSUES)
        return { ...faqHome, id, templates: topics.map(entry) };
      const node = closingNodes[id] ?? questionNode(id);
      if (!node) throw new Refusal('We have no such topic.');
      return node;
    },
    {
      type: 'object',
      required: ['node_id'],
      properties: {
        node_id: { type: 'integer' },
        root_node_type: { enum: ['faq_nodes', 'complaint_creation'] },
      },
    },
  );

  api.on<{ data: Rating }>(
    'POST self-serve/v1/faq/end-states',
    ({ account, body }) => {
      ratingsOf(account).ratings.push(body.data);
      return null;
    },
    { type: 'object', required: ['data'], properties: { data: { type: 'object' } } },
  );
}

const faqHome: HelpNode = {
  id: HOME,
  name: 'Frequently asked questions',
  templates: [
    ...topics.map((topic) => ({
      ...entry(topic),
      next_page_url: `support/faq/faq-l2/${topic.id}`,
      // The page takes its heading from the topic only for this kind.
      url_params: { pageType: 'wallet', faqName: topic.name },
    })),
    {
      id: HOME,
      name: 'All questions',
      next_page_url: `support/faq/faq-l1/${HOME}`,
      templates: [],
    },
  ],
};

/** The first entry is also where the help buttons of the orders page lead. */
function orderHelp(account: Account): HelpNode {
  // Filtering comes before the cut, so a delivery that cannot be complained about does not use up
  // one of the two places. The cut takes the end of the list and relies on the latest delivery
  // standing last.
  const recent = deliveriesOf(account)
    .filter(canComplain)
    .slice(-RECENT)
    .reverse()
    .map(({ date, orders }, index) => ({
      id: index + 1,
      name: `${dayName(date)} delivery (${orders.length === 1 ? '1 item' : `${orders.length} items`})`,
      next_page_url: `support/self-serve/issue-types/${date}`,
      templates: [],
    }));
  return {
    id: HOME,
    name: 'Help with an order',
    templates: [
      ...recent,
      {
        id: RECENT + 1,
        name: recent.length ? 'An earlier order' : 'One of your orders',
        next_page_url: 'support/orders?view=past_orders',
        templates: [],
      },
      {
        id: OTHER_ISSUES,
        name: 'Something else about an order',
        next_page_url: 'support/self-serve/other-issue-types',
        templates: [],
      },
    ],
  };
}

function dayName(date: string): string {
  if (date === dayFromNow(0)) return 'Today’s';
  if (date === dayFromNow(-1)) return 'Yesterday’s';
  // With a time but no zone the text is read as local midnight, matching dayFromNow. A bare date
  // would be read as UTC and could give the weekday before.
  return `${new Date(`${date}T00:00`).toLocaleDateString('en-IN', { weekday: 'long' })}’s`;
}
