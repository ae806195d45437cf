/*
 * Presents the door photos step from four flags and reports two wishes, to save and to leave, to
 * its parent. It neither uploads, saves nor navigates itself, so a flag changes only when the
 * parent passes a new value. All flags start as false, which lets the layout be drawn before
 * anything has happened.
 */
import { Component, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaPageFooter } from '../../../shared/page-footer/vexa-page-footer';
import { VexaPageHeader } from '../../../shared/page-header/vexa-page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { DELIVERY_INSTRUCTIONS_V2_TEXT } from '../constants/address-flow';
import { VexaDoorImageUpload } from '../instructions/vexa-door-image-upload';

const THANK_YOU_IMAGE = 'prod/media/assets/images/thank_you.png';

@Component({
  selector: 'door-photos-layout',
  imports: [
    SaClick,
    SaImpression,
    VexaButton,
    VexaDoorImageUpload,
    VexaIcon,
    VexaImage,
    VexaPageFooter,
    VexaPageHeader,
    VexaText,
  ],
  templateUrl: './door-photos-layout.html',
  styleUrl: './door-photos-layout.css',
})
export class DoorPhotosLayout {
  readonly hasPhotos = input(false);
  readonly isUploading = input(false);
  readonly isSaving = input(false);
  readonly isSaved = input(false);
  readonly save = output<void>();
  readonly leave = output<void>();

  /**
   * The template can't reach imported constants, so the texts and the image path are exposed as
   * members.
   */
  protected readonly texts = DELIVERY_INSTRUCTIONS_V2_TEXT;
  protected readonly thankYou = THANK_YOU_IMAGE;
}
