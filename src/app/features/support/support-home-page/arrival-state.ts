import type { Navigation } from '@angular/router';
import type { SupportHomeNavigationState } from '../support.records';

/**
 * What another screen sent along. Going back, and the first navigation after a reload, bring the
 * state of long ago once more: a chat would open and its message be sent again.
 */
export function arrivalStateOf(navigation: Navigation | null): SupportHomeNavigationState {
  const isFromApp = !!navigation && navigation.trigger === 'imperative' && navigation.id > 1;
  return (isFromApp && navigation.extras.state) || {};
}
