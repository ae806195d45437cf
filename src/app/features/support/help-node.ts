import { type Observable, map } from 'rxjs';
import type { ApiService } from '../../core/api/api.service';
import { needs } from '../../core/api/usable-answer';
import { SUPPORT_LAYOUT_DEFAULTS } from './constants/support';
import type { FaqNodeRequest, SupportNode } from './support.records';

/** Asks for a help topic; without an id for the one that all others stand under. */
export function fetchHelpNode(
  apiService: ApiService,
  interactionId: string,
  nodeId?: number,
  details: Omit<Partial<FaqNodeRequest>, 'node_id'> = {},
): Observable<SupportNode> {
  const body: FaqNodeRequest = {
    node_id: nodeId || SUPPORT_LAYOUT_DEFAULTS.FAQ_L1_NODE_ID,
    interaction_id: interactionId || 'testing',
    version: 'V7',
    ...details,
  };
  return apiService.post<SupportNode>({ path: 'SELF_SERVE_FAQ_V2', body }).pipe(
    map((answer) => apiService.fetchModelDataFromRes<SupportNode>(answer)),
    // A topic that ends in a form needs no entries.
    map((node) => (node?.exit_path_details ? { templates: [], ...node } : node)),
    needs('templates'),
  );
}
