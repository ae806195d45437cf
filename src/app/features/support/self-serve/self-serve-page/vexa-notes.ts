/*
 * Shows a button that opens and closes a text box for notes, and nothing at all while its section
 * data is missing. Whether the box is open is kept here, but the text is not: it comes in as an
 * input and goes out, trimmed, when the box loses focus, so the parent has to store it and hand it
 * back. Each toggle flips the signal, tells the parent, schedules a scroll if the box opens, and
 * tracks the click.
 */
import {
  Component,
  type ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../../constants/support-analytics';

/** A few words of the customer's own, behind a link. */
@Component({
  selector: 'vexa-notes',
  imports: [VexaIcon],
  template: `
    @if (notesComputedData(); as texts) {
      <section class="screenSection">
        <button
          type="button"
          class="b2Bold"
          [attr.aria-expanded]="showNotes()"
          (click)="toggleShowNotes()"
        >
          {{ texts.childName }}
          <vexa-icon [name]="showNotes() ? 'chevron_up' : 'chevron_down'" />
        </button>
        @if (showNotes()) {
          <textarea
            #box
            class="b2Regular"
            rows="5"
            placeholder="Please describe the quality issue you faced... e.g. The apples were rotten "
            [attr.aria-label]="texts.childName"
            [value]="notes() ?? ''"
            (blur)="updateNotes.emit(box.value.trim())"
          ></textarea>
        }
      </section>
    }
  `,
  styles: `
    section {
      padding-top: 0;
    }
    button {
      --vexa-icon-font-size: 14px;

      display: flex;
      gap: var(--vexa-space-small);
      align-items: center;
      justify-self: start;
      min-height: var(--vexa-touch-target);
      padding: 0;
      color: var(--vexa-color-positive);
    }
    textarea {
      box-sizing: border-box;
      width: 100%;
      padding: var(--vexa-space-regular);
      border: 1px solid var(--vexa-color-border-strong);
      border-radius: var(--vexa-border-radius-medium);
      background: var(--vexa-color-surface);
      color: var(--vexa-color-text);
      resize: none;
    }
    textarea:focus {
      border-color: var(--vexa-color-positive);
      outline: 0;
    }
  `,
})
export class VexaNotes {
  private readonly rudderService = inject(RudderService);
  /**
   * A click handler runs outside an injection context, so afterNextRender has to be given this
   * injector explicitly.
   */
  private readonly injector = inject(Injector);

  readonly notesComputedData = input<{ childName?: string } | null>();
  /**
   * Closing removes the textarea from the page, so a reopened box shows this value again, with
   * null and undefined as empty text.
   */
  readonly notes = input<string | null>();
  readonly interactionId = input<string>();
  readonly orderDate = input<string>();

  /** When the box is left. */
  readonly updateNotes = output<string>();
  readonly toggleNotes = output<boolean>();

  protected readonly showNotes = signal(false);
  private readonly box = viewChild<ElementRef<HTMLElement>>('box');

  protected toggleShowNotes(): void {
    // Worked out once, so that the signal, the output, the scroll and the analytics record agree
    // on the same new state.
    const isOpen = !this.showNotes();
    this.showNotes.set(isOpen);
    this.toggleNotes.emit(isOpen);
    // It opens under the button at the bottom of the screen.
    const showBox = () =>
      this.box()?.nativeElement.scrollIntoView({ behavior: 'smooth', block: 'center' });
    // The textarea is not in the DOM until the changed signal has been rendered, so scrolling at
    // once would find no element. Closing schedules nothing.
    if (isOpen) afterNextRender(showBox, { injector: this.injector });
    const { OBJECT_NAME, EVENT_NAME } =
      SUPPORT_ANALYTICS_CONSTANTS.CLICK.SUPPORT_SELF_SERVE_NOTES_CLICK;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: 'Notes detail',
      attribute1: JSON.stringify({
        interaction_id: this.interactionId(),
        order_date: this.orderDate(),
        notes_status: isOpen,
      }),
    });
  }
}
