import { type Observable, map } from 'rxjs';
import type { ApiService } from '../../core/api/api.service';
import { withLists } from '../../core/api/usable-answer';
import { isEmpty } from '../../core/text/records';
import { SUPPORT_LAYOUT_DEFAULTS } from './constants/support';
import type { FaqNodeRequest, SupportNode } from './support.records';

type Details = Omit<Partial<FaqNodeRequest>, 'node_id'>;

/** Asks for a help topic; without an id for the one that all others stand under. */
export function fetchHelpNode(
  apiService: ApiService,
  interactionId: string,
  nodeId?: number,
  details?: Details,
): Observable<SupportNode> {
  return askForNode(apiService, interactionId, nodeId, details).pipe(
    // A topic without anything would be a blank page.
    map((node) => (isEmpty(node) ? null : node)),
    withLists('templates'),
  );
}

/** Asks for one of the roots of all help, which stands among others: it may be without topics. */
export function fetchHelpRoot(
  apiService: ApiService,
  interactionId: string,
  root: NonNullable<FaqNodeRequest['root_node_type']>,
  nodeId?: number,
): Observable<SupportNode> {
  return askForNode(apiService, interactionId, nodeId, { root_node_type: root }).pipe(
    map((node) => node ?? NO_ROOT),
    withLists('templates'),
  );
}

export const NO_ROOT: SupportNode = { id: 0, name: '', templates: [] };

function askForNode(
  apiService: ApiService,
  interactionId: string,
  nodeId?: number,
  details?: Details,
): Observable<SupportNode | null> {
  const body: FaqNodeRequest = {
    node_id: nodeId || SUPPORT_LAYOUT_DEFAULTS.FAQ_L1_NODE_ID,
    interaction_id: interactionId || 'testing',
    version: 'V7',
    ...details,
  };
  return apiService
    .post<SupportNode | null>({ path: 'SELF_SERVE_FAQ_V2', body, isRead: true })
    .pipe(map((answer) => apiService.fetchModelDataFromRes<SupportNode | null>(answer)));
}
