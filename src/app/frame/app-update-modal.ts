/*
 * Lays out the update prompt with its picture, texts and one or two buttons. It decides nothing
 * itself: texts and flags come in as inputs, and taps go out as events for the parent to act on.
 * The optional flag does two jobs, adding the button that puts the update off and naming the kind
 * in the view event.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { SaModalView } from '../core/analytics/sa-modal-view';
import { MODAL_NAMES } from '../core/constants/modals';
import { VexaButton } from '../shared/button/vexa-button';
import { VexaImage } from '../shared/image/vexa-image';
import { VexaText } from '../shared/text/vexa-text';

@Component({
  selector: 'app-update-modal',
  imports: [SaModalView, VexaButton, VexaImage, VexaText],
  template: `
    <div
      saModalView
      saObjectName="app_update"
      saEventName="app_update_modal_view"
      [saModalName]="modalName"
      [saObjectValue]="showOptionalUpdate() ? 'optional' : 'critical'"
    >
      <vexa-image
        src="prod/media/assets/images/app-update.avif"
        [imgWidth]="360"
        [imgHeight]="203"
        [lazyLoad]="false"
      />
      <div class="texts">
        <vexa-text type="h3Black">{{ title() }}</vexa-text>
        <vexa-text type="b3Regular">{{ description() }}</vexa-text>
      </div>
      <div class="buttons">
        @if (showOptionalUpdate()) {
          <vexa-button
            class="secondary"
            textType="bt3"
            saObjectName="ask_me_later"
            saEventName="button_click"
            [text]="secondaryBtnText()"
            [saAttributeList]="attributes"
            (handleClick)="handleModalDismiss.emit()"
          />
        }
        <vexa-button
          textType="bt3"
          saObjectName="update_app"
          saEventName="button_click"
          [text]="primaryBtnText()"
          [loading]="isUpdating()"
          [saAttributeList]="attributes"
          (handleClick)="updateApp.emit()"
        />
      </div>
    </div>
  `,
  styleUrl: './app-update-modal.css',
})
export class AppUpdateModal {
  /**
   * Undefined until the parent binds them, while the button texts below have defaults.
   */
  readonly title = input<string>();
  readonly description = input<string>();
  readonly primaryBtnText = input('Update Now');
  readonly secondaryBtnText = input('Ask me later');
  /**
   * With booleanAttribute the bare attribute counts as true, and the string 'false' as false.
   */
  readonly showOptionalUpdate = input(false, { transform: booleanAttribute });
  readonly isUpdating = input(false, { transform: booleanAttribute });
  readonly updateApp = output<void>();
  readonly handleModalDismiss = output<void>();

  protected readonly modalName = MODAL_NAMES.APP_UPDATE;
  /**
   * A list holding one JSON string. It has to stay below modalName, as fields are set in order:
   * read too early, the name would be undefined and JSON.stringify would drop the key.
   */
  protected readonly attributes = [JSON.stringify({ reference_modal: this.modalName })];
}
