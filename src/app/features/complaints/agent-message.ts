import { escapeHtml } from '../../core/text/escape-html';

type Detail = readonly [label: string, value: unknown];

/** What the agent reads first; the desk draws it as markup. */
export function agentMessage(details: readonly Detail[]): string {
  return [
    '<body><p>Sorry to hear that your issue is not resolved as per your expectations. ',
    'A support executive will be assigned to assist you shortly and help you with the appropriate resolution.',
    '<br><br>Issue Details:',
    ...details.map(([label, value]) => `<br>${label}: ${escapeHtml(value)}`),
    '</p></body>',
  ].join('');
}
