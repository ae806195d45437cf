import { Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { SettingsService } from '../../../../core/config/settings.service';
import { CentralModalService } from '../../../../core/ui/central-modal.service';
import { CentralModal } from '../../../../shared/central-modal/central-modal';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaText } from '../../../../shared/text/vexa-text';
import { LOCATION_ANALYTICS } from '../../constants/location-analytics';
import { MapEvents } from '../map-events';
import { type LocationPrompt, PROMPT_CAUSES, promptTexts } from './prompt-texts';

let instances = 0;

/** Tells why the device can't be located, and offers to mend that or to search by hand. */
@Component({
  selector: 'location-prompts',
  imports: [CentralModal, VexaButton, VexaText],
  template: `
    <central-modal [id]="id" showCrossBtn (handleClose)="handleDismiss.emit()">
      @if (texts(); as texts) {
        <div class="prompt">
          @if (prompt() !== 'retry') {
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
            (handleClick)="handleConfirm.emit()"
          />
          <vexa-button
            class="quietButton"
            textType="bt3"
            [text]="texts.secondary"
            [saEventName]="names.SKIP.EVENT_NAME"
            [saObjectName]="names.SKIP.OBJECT_NAME"
            [saObjectValue]="texts.secondary"
            [saAttributeList]="attributes()"
            (handleClick)="handleSkip.emit()"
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
  protected readonly texts = computed(() => {
    const prompt = this.prompt();
    return prompt && promptTexts(this.settingsService, prompt);
  });
  protected readonly attributes = computed(() => [
    JSON.stringify({ ...this.events.context(), reference_modal: 'location_permission' }),
  ]);

  constructor() {
    effect((onCleanup) => {
      const prompt = this.prompt();
      if (!prompt) return;
      untracked(() => this.open(prompt));
      onCleanup(() => untracked(() => this.close(prompt)));
    });
  }

  private open(prompt: LocationPrompt): void {
    this.centralModalService.open(this.id);
    this.report(true, prompt);
  }

  private close(prompt: LocationPrompt): void {
    this.centralModalService.close(this.id);
    this.report(false, prompt);
  }

  private report(isOpen: boolean, prompt: LocationPrompt): void {
    const texts = promptTexts(this.settingsService, prompt);
    this.events.promptChanged(isOpen, PROMPT_CAUSES[prompt], texts);
  }
}
