/** One node of the help tree, as the app reads it. */
export interface HelpNode {
  id: number;
  name: string;
  /**
   * Stays true on the copies made by entry, although their templates are emptied; end leaves it
   * out.
   */
  has_child?: boolean;
  next_page_url?: string;
  url_params?: Record<string, unknown>;
  exit_tag?: string;
  exit_path_details?: { page_type: string; type: string; component_heading: string }[];
  component_type?: string;
  description?: string;
  data?: object;
  /**
   * Set by keep on the stored copy only, so children listed inside another node do not carry it.
   */
  parent_node_name?: string;
  templates: HelpNode[];
}

/**
 * Part of an answer without an id of its own; answer fills in the id and the empty defaults.
 */
type Block = Partial<HelpNode>;
const text = (name: string): Block => ({ component_type: 'text', name });
const point = (name: string): Block => ({ component_type: 'list', name });
const link = (label: string, url: string): Block => ({
  component_type: 'link',
  name: label,
  data: { text: label, nav: { url, type: 'internal' } },
});

/**
 * Block ids follow from the question's id: question 111 gets 11100, 11101 and so on. The block is
 * spread last so that its name replaces the empty one.
 */
const answer = (id: number, name: string, ...blocks: Block[]): HelpNode => ({
  id,
  name,
  has_child: true,
  templates: blocks.map((block, index) => ({
    id: id * 100 + index,
    name: '',
    templates: [],
    ...block,
  })),
});
const list = (id: number, name: string, ...templates: HelpNode[]): HelpNode => ({
  id,
  name,
  has_child: true,
  templates,
});
const end = (id: number, name: string, fields: Partial<HelpNode> = {}): HelpNode => ({
  id,
  name,
  templates: [],
  ...fields,
});

/**
 * Stands above topics because topics spreads it while the module loads; the same holds for the
 * small builder functions.
 */
const referral = [
  list(
    1304,
    'Inviting friends',
    answer(
      13041,
      'What do I get for an invitation?',
      text('₹100 in your wallet as soon as your friend’s first order has been delivered.'),
      link('Invite a friend', 'refer'),
    ),
    answer(
      13042,
      'My friend ordered, but I got nothing',
      text('Your friend has to enter your code before the first order. It counts on delivery.'),
    ),
  ),
  list(
    1325,
    'Being invited',
    answer(
      13251,
      'Where do I enter a code?',
      text('On the page of the invitation, before your first order.'),
    ),
  ),
];

/** Topics, then groups, then questions, then answers: the app opens one page a level. */
export const topics: HelpNode[] = [
  list(
    100,
    'Orders and delivery',
    list(
      110,
      'Delivery times',
      answer(
        111,
        'When does my order arrive?',
        text('What you order by 11 PM stands at your door by 7 AM.'),
        point('• You can follow the rider from 4 AM.'),
        point('• Nobody rings if you ask for it in your delivery instructions.'),
        link('See your orders', 'orders'),
      ),
      answer(
        112,
        'Can I choose another time?',
        text('Not yet. All orders come between 5 and 7 in the morning.'),
      ),
    ),
    list(
      120,
      'Changing an order',
      answer(
        121,
        'How do I cancel an item?',
        text('Open the order and tap Cancel, until 11 PM on the day before.'),
        text('The money is back in your wallet at once.'),
        link('See your orders', 'orders'),
      ),
    ),
    end(130, 'I need help with something else'),
  ),
  list(
    200,
    'Wallet and payments',
    list(
      210,
      'Money in the wallet',
      answer(
        211,
        'How do I add money?',
        text('Open the wallet, choose an amount and a way to pay.'),
        link('Open the wallet', 'wallet'),
      ),
      answer(
        212,
        'Where is my refund?',
        text('Refunds for missing or spoilt items reach your wallet within minutes.'),
        link('See all transactions', 'transactions'),
      ),
    ),
    list(
      220,
      'Paying',
      answer(
        221,
        'My payment failed, but the money is gone',
        text('Your bank gives it back within 5 to 7 working days.'),
      ),
    ),
  ),
  list(
    300,
    'My account',
    list(
      310,
      'Address and profile',
      answer(
        311,
        'How do I change my address?',
        text('Tap the address on top of the home page, and choose or add another one.'),
      ),
    ),
    list(320, 'Invitations', ...referral),
    end(1258, 'Close my account', { exit_tag: 'close-account' }),
  ),
];

/**
 * Every node of the tree by id, blocks included. Ids must be unique across all levels, since a
 * later node with the same id would replace the earlier one.
 */
const everything = new Map<number, HelpNode>();
function keep(nodes: readonly HelpNode[], parent = ''): void {
  for (const node of nodes) {
    // A copy, so the nodes in topics stay as written. Topics themselves get an empty parent name,
    // while 110 gets 'Orders and delivery'.
    everything.set(node.id, { ...node, parent_node_name: parent });
    keep(node.templates, node.name);
  }
}
keep(topics);

/** A node with its children, but not with theirs. */
export function questionNode(id: number): HelpNode | undefined {
  const node = everything.get(id);
  // For 110 the children 111 and 112 come back with empty templates, and the app has to ask for
  // each by id. For 111 the children are its blocks, returned as they are. An unknown id gives
  // undefined, which the help route turns into a refusal.
  return node && { ...node, templates: node.templates.map(isAnswer(node) ? whole : entry) };
}

/**
 * Only blocks have a component_type, so a single one among the children marks the node as an
 * answer. A node without children is not one.
 */
const isAnswer = ({ templates }: HelpNode): boolean => templates.some((one) => one.component_type);
const whole = (node: HelpNode): HelpNode => node;
/**
 * Cuts a node off below itself without touching the original, which keeps each response to one
 * level.
 */
export const entry = (node: HelpNode): HelpNode => ({ ...node, templates: [] });
