/*
 * Shows a title and a list of lines in a callout for as long as one signal says it isn't hidden.
 * The close button and the optional timer both end in the same method, which does nothing but set
 * that signal, so a closed note stays closed for the life of the component.
 */
import { Component, DestroyRef, type OnInit, inject, input, signal } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';

/** A note that floats over the page until it is closed or its time is over. */
@Component({
  selector: 'info-box-modal',
  imports: [SaClick, SaImpression, VexaIcon, VexaText],
  template: `
    @if (!isHidden()) {
      <aside
        saImpression
        saObjectName="wallet_info_callout"
        saEventName="wallet_info_callout_impression"
      >
        <img src="assets/info-box-icon.svg" alt="" width="24" height="24" />
        <div>
          <vexa-text type="b2Bold">{{ title() }}</vexa-text>
          @for (line of subTitleList(); track $index) {
            <vexa-text type="b3Regular">{{ line }}</vexa-text>
          }
        </div>
        <button
          type="button"
          class="iconButton"
          aria-label="Close note"
          saClick
          saObjectName="wallet_info_callout_close"
          saEventName="wallet_info_callout_close"
          (click)="closeInfoBox()"
        >
          <vexa-icon name="CROSS" />
        </button>
      </aside>
    }
  `,
  styleUrl: './info-box-modal.css',
})
export class InfoBoxModal implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly title = input<string>();
  readonly subTitleList = input<readonly string[]>([]);
  /** Milliseconds; without it the note stays. */
  readonly autoHideTimeout = input<number>();
  protected readonly isHidden = signal(false);

  ngOnInit(): void {
    // Read once at the start, so a timeout that changes later starts no new timer. Zero counts as
    // no timeout: the note then stays instead of vanishing at once.
    const time = this.autoHideTimeout();
    if (!time) return;
    const timer = setTimeout(() => this.closeInfoBox(), time);
    // Closing by hand leaves the timer running; its later call sets the same value again and
    // changes nothing.
    this.destroyRef.onDestroy(() => clearTimeout(timer));
  }

  protected closeInfoBox(): void {
    this.isHidden.set(true);
  }
}
