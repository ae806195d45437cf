/*
 * Shows how far a complaint has come, as an animation with a title, a subtitle and, where a refund
 * applies, a bar. A new loader type runs through an effect into start(), which writes the texts
 * and the percentage that the template reads. The refund step moves the bar twice, the second time
 * by a timer, and tells the parent in between. The bar adds up across steps, so the complaint step
 * is expected before the refund step.
 */
import {
  Component,
  DestroyRef,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { VexaText } from '../../../shared/text/vexa-text';
import type { SupportLoaderType } from '../support.records';
import { SupportLoader } from './support-loader';
import { VexaProgressBar } from './vexa-progress-bar';

/**
 * The complaint sets the bar to 25; the refund adds 35 at once and 35 after a second: 25, 60, 95.
 * It stops short of 100.
 */
const COMPLAINT_STEP = 25;
const REFUND_STEP = 35;
const REFUND_STEP_MS = 1000;

/**
 * The hand-over to the chat has an empty title, so the template leaves out both texts and the aria
 * label falls back to "Please wait".
 */
const TEXTS: Record<SupportLoaderType, { title: string; subtitle: string }> = {
  'complaint-process': {
    title: 'Reporting your issue',
    subtitle:
      "We're sorry that you had an unpleasant experience. We're passing on the request to the concerned team",
  },
  'refund-process': {
    title: 'Processing your refund',
    subtitle:
      'Thanks for being patient. A refund for this order is being initiated and will reflect in your account shortly!',
  },
  'freshchat-redirection-process': { title: '', subtitle: '' },
};

/** Covers a page while a complaint is raised, refunded or handed to an agent. */
@Component({
  selector: 'vexa-self-serve-complaint-loader',
  imports: [SupportLoader, VexaProgressBar, VexaText],
  template: `
    <support-loader infiniteRollerLoader />
    @if (isRefundApplicable()) {
      <vexa-progress-bar [percentage]="progressBarPercentage()" />
    }
    @if (texts().title) {
      <vexa-text type="h3Black">{{ texts().title }}</vexa-text>
      <vexa-text class="subtitle" type="b2Medium">{{ texts().subtitle }}</vexa-text>
    }
  `,
  styles: `
    :host {
      --vexa-progress-bar-height: 2px;
      --vexa-progress-bar-duration: 0.5s;

      display: flex;
      flex: 1;
      flex-direction: column;
      gap: var(--vexa-space-regular);
      align-items: center;
      justify-content: center;
      padding: var(--vexa-space-large);
      text-align: center;
    }
    vexa-progress-bar {
      width: 60%;
    }
    .subtitle {
      --vexa-text-color: var(--vexa-color-text-muted);
    }
  `,
  host: { role: 'status', '[attr.aria-label]': 'texts().title || "Please wait"' },
})
export class VexaSelfServeComplaintLoader {
  readonly isRefundApplicable = input<boolean | null>(false);
  /** Each new one starts its step; an empty one changes nothing. */
  readonly loaderType = input<SupportLoaderType | '' | null>();
  /** The refund step has started. */
  readonly toggleFetchingRefundDetails = output<void>();

  protected readonly texts = signal({ title: '', subtitle: '' });
  protected readonly progressBarPercentage = signal(0);
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => {
      const type = this.loaderType();
      // Listeners of the output run synchronously within start(); untracked keeps signals they
      // read from becoming triggers of this effect.
      if (type) untracked(() => this.start(type));
    });
    // Keeps a pending second advance from running after the component has gone.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.timer));
  }

  private start(type: SupportLoaderType): void {
    this.texts.set(TEXTS[type]);
    if (type === 'complaint-process') this.progressBarPercentage.set(COMPLAINT_STEP);
    // The chat step ends here too: it changes the texts but leaves the bar where it was.
    if (type !== 'refund-process') return;
    this.advance();
    this.timer = setTimeout(() => this.advance(), REFUND_STEP_MS);
    this.toggleFetchingRefundDetails.emit();
  }

  /**
   * Adds to the present value instead of setting one, so the result depends on the steps before
   * it.
   */
  private advance(): void {
    this.progressBarPercentage.update((percentage) => percentage + REFUND_STEP);
  }
}
