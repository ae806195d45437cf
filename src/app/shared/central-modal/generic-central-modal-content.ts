/*
 * Lays out a title, a text, two answer buttons and a cross, for use inside a central modal. The
 * two answers are passed up as outputs and do nothing else here, while the cross closes the modal
 * through the service. For that the id must be the one the surrounding modal was given.
 */
import { Component, inject, input, output } from '@angular/core';
import { CentralModalService } from '../../core/ui/central-modal.service';
import { VexaButton } from '../button/vexa-button';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';

/** A question with two answers, for a central modal. The parent decides what closes it. */
@Component({
  selector: 'generic-central-modal-content',
  imports: [VexaButton, VexaIcon, VexaText],
  template: `
    <vexa-text type="h5Bold">{{ title() }}</vexa-text>
    <vexa-text type="b2Medium">{{ text() }}</vexa-text>
    <vexa-button [text]="primaryBtn()" textType="bt5" (handleClick)="primaryBtnClick.emit()" />
    <vexa-button
      class="secondary"
      [text]="secondaryBtn()"
      textType="bt4Bold"
      (handleClick)="secondaryBtnClick.emit()"
    />
    <button type="button" class="iconButton" aria-label="Close" (click)="closeModal()">
      <vexa-icon name="cross" />
    </button>
  `,
  styleUrl: './generic-central-modal-content.css',
})
export class GenericCentralModalContent {
  private readonly centralModalService = inject(CentralModalService);

  /** Of the central modal that this lies in. */
  readonly id = input<string>();
  readonly title = input<string>();
  readonly text = input<string>();
  readonly primaryBtn = input<string>();
  readonly secondaryBtn = input<string>();
  readonly primaryBtnClick = output<void>();
  readonly secondaryBtnClick = output<void>();

  /**
   * Emits neither answer, so a parent that listens only to those two outputs does not hear of this
   * way out.
   */
  protected closeModal(): void {
    this.centralModalService.close(this.id() ?? '');
  }
}
