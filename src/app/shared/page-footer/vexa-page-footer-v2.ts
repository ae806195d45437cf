import { Component, booleanAttribute, input, output } from '@angular/core';
import { VexaButton } from '../button/vexa-button';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';

/** The caller's content on the left, a button of two lines on the right, a note above them. */
@Component({
  selector: 'vexa-page-footer-v2',
  imports: [VexaButton, VexaIcon, VexaText],
  templateUrl: './vexa-page-footer-v2.html',
  styleUrl: './vexa-page-footer-v2.css',
})
export class VexaPageFooterV2 {
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly buttonTitle = input<string | null>();
  readonly buttonSubtitle = input<string | null>();
  readonly buttonSubtitleIconLeft = input<string | null>();
  /** An empty or false value draws none. */
  readonly buttonIcon = input<string | false | null>('chevron_right');
  readonly footNoteText = input<string | null>();
  readonly footNoteLinkText = input<string | null>();
  /** Draws the note as a highlighted strip. */
  readonly showCustomFootNote = input(false, { transform: booleanAttribute });

  readonly handleButtonClick = output<void>();
  readonly handleFooterNoteClick = output<void>();
}
