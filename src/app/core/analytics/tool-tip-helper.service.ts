import { Injectable } from '@angular/core';

/** Decides whether an onboarding tooltip is still due. */
@Injectable({ providedIn: 'root' })
export class ToolTipHelperService {
  shouldShowTooltip(_context: string): Promise<boolean> {
    return Promise.resolve(false);
  }

  setToolTipVisibilityMeta(_context: string): void {}
}
