import { inject } from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { whileInFront } from '../../../core/ui/while-in-front';

/** One step back a visit: a second tap on a row would take the customer out of the form as well. */
export function leaveOnce() {
  const routerService = inject(RouterService);
  let hasLeft = false;
  whileInFront(() => {
    hasLeft = false;
    return () => undefined;
  });
  return {
    hasLeft: () => hasLeft,
    leave(): void {
      if (hasLeft) return;
      hasLeft = true;
      routerService.handleBackButtonClick();
    },
  };
}
