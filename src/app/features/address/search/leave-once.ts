import { inject } from '@angular/core';
import { RouterService } from '../../../core/navigation/router.service';
import { ModalService } from '../../../core/ui/modal.service';
import { whileInFront } from '../../../core/ui/while-in-front';

/** One step back a visit: a second tap on a row would take the customer out of the form as well. */
export function leaveOnce() {
  const routerService = inject(RouterService);
  const modalService = inject(ModalService);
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
      // Not as by the back arrow, which leads home from a page that was built anew after an error.
      if (modalService.isModalOpened()) modalService.closeModal();
      else void routerService.goBack();
    },
  };
}
