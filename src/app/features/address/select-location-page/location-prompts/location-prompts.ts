/*
 * Shows a single dialog for whichever prompt the parent passes in, and hands the answer back
 * through three outputs. An effect opens the dialog by its id when a prompt is set and closes it
 * when that prompt changes or goes away, so the parent decides how long it stays: neither button
 * closes it from here. Opening and answering are also reported through the map events, with the
 * cause and the texts of the prompt at that moment.
 */
import { Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { SaClick } from '../../../../core/analytics/sa-click';
import { SettingsService } from '../../../../core/config/settings.service';
import { CentralModalService } from '../../../../core/ui/central-modal.service';
import { whileInFront } from '../../../../core/ui/while-in-front';
import { CentralModal } from '../../../../shared/central-modal/central-modal';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';
import { LOCATION_ANALYTICS } from '../../constants/location-analytics';
import { MapEvents } from '../map-events';
import { type LocationPrompt, PROMPT_CAUSES, promptTexts } from './prompt-texts';

/**
 * Lives in the module, not in the component, and is only counted up: the first instance gets
 * location-prompt-1, the second location-prompt-2, and a destroyed one never gives its id back.
 */
let instances = 0;

/** Tells why the device can't be located, and offers to mend that or to search by hand. */
@Component({
  selector: 'location-prompts',
  imports: [CentralModal, SaClick, VexaButton, VexaIcon, VexaText],
  template: `
    <central-modal [id]="id" (handleClose)="handleDismiss.emit()">
      @if (texts(); as texts) {
        <div class="prompt">
          @if (prompt() !== 'retry') {
            <button
              type="button"
              class="iconButton cross"
              aria-label="Close"
              saClick
              [saEventName]="names.CROSS.EVENT_NAME"
              [saObjectName]="names.CROSS.OBJECT_NAME"
              [saAttributeList]="attributes()"
              (click)="handleDismiss.emit()"
            >
              <vexa-icon name="cross" />
            </button>
            <img src="/assets/gps.svg" alt="" />
          }
          <vexa-text type="h5Bold" role="heading" aria-level="2">{{ texts.title }}</vexa-text>
          <vexa-text class="body" type="b2Regular">{{ texts.body }}</vexa-text>
          <vexa-button
            textType="bt3"
            [text]="texts.primary"
            [saEventName]="names.PERMISSION_BUTTON.EVENT_NAME"
            [saObjectName]="names.PERMISSION_BUTTON.OBJECT_NAME"
            [saObjectValue]="texts.primary"
            [saAttributeList]="attributes()"
            (handleClick)="confirm()"
          />
          <vexa-button
            class="quietButton"
            textType="bt3"
            [text]="texts.secondary"
            [saEventName]="names.SKIP.EVENT_NAME"
            [saObjectName]="names.SKIP.OBJECT_NAME"
            [saObjectValue]="texts.secondary"
            [saAttributeList]="attributes()"
            (handleClick)="skip()"
          />
        </div>
      }
    </central-modal>
  `,
  styles: `
    .prompt {
      --vexa-button-width: 100%;
      --vexa-button-height: 48px;

      display: grid;
      gap: var(--vexa-space-regular);
      justify-items: center;
      padding: var(--vexa-space-extra-large) var(--vexa-space-large) var(--vexa-space-large);
      text-align: center;
    }
    .cross {
      --vexa-icon-font-size: 16px;

      position: absolute;
      inset: 8px 8px auto auto;
      border: 6px solid transparent;
      border-radius: 50%;
      background: var(--vexa-color-sunken) padding-box;
    }
    .body {
      color: var(--vexa-color-text-secondary);
    }
  `,
})
export class LocationPrompts {
  private readonly settingsService = inject(SettingsService);
  private readonly centralModalService = inject(CentralModalService);
  private readonly events = inject(MapEvents);

  readonly prompt = input<LocationPrompt>();
  readonly handleConfirm = output<void>();
  readonly handleSkip = output<void>();
  readonly handleDismiss = output<void>();

  /** The map can lie in the page stack more than once, and dialogs are opened by their id. */
  protected readonly id = `location-prompt-${++instances}`;
  protected readonly names = LOCATION_ANALYTICS.CLICK;
  /**
   * Undefined without a prompt, and then the template leaves the dialog empty.
   */
  protected readonly texts = computed(() => {
    const prompt = this.prompt();
    return prompt && promptTexts(this.settingsService, prompt);
  });
  /**
   * One JSON string in an array. The modal's name comes after the spread, so it wins over a member
   * of the same name in the context.
   */
  protected readonly attributes = computed(() => [
    JSON.stringify({ ...this.events.context(), reference_modal: 'location_permission' }),
  ]);

  constructor() {
    // Only the prompt is tracked. Opening also reads the event context for its report, and if that
    // were tracked too, a change of context would close and reopen the dialog. When 'permission'
    // gives way to 'settings', the cleanup closes the id first and the new run opens it again.
    effect((onCleanup) => {
      if (!this.prompt()) return;
      untracked(() => this.open());
      onCleanup(() => this.centralModalService.close(this.id));
    });
    // One that opened while its page was left could not be closed from the page in front.
    whileInFront(() => () => this.centralModalService.close(this.id));
  }

  /**
   * The report goes out before the parent's handler runs, while the prompt that was answered is
   * still the current one.
   */
  protected confirm(): void {
    // This one turns the location on: what follows shows whether it did.
    if (this.prompt() !== 'deviceLocation') this.report(false);
    this.handleConfirm.emit();
  }

  /**
   * Unlike confirm, this reports the closing for all prompts, 'deviceLocation' included.
   */
  protected skip(): void {
    this.report(false);
    this.handleSkip.emit();
  }

  private open(): void {
    this.centralModalService.open(this.id);
    this.report(true);
  }

  /**
   * The flag picks between the opening and the closing name of the same event. Without a prompt
   * there is neither a cause nor a text to send, so nothing is reported.
   */
  private report(isOpen: boolean): void {
    const prompt = this.prompt();
    if (!prompt) return;
    const texts = promptTexts(this.settingsService, prompt);
    this.events.promptChanged(isOpen, PROMPT_CAUSES[prompt], texts);
  }
}
