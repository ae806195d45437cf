/*
 * Draws the photo step of a complaint and passes the user's actions up through outputs. The class
 * injects nothing and keeps no state of its own, so the parent has to act on a chosen file, an
 * image to delete or the wish to go on, and hand the result back through the inputs.
 */
import { Component, booleanAttribute, input, output } from '@angular/core';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaCallout } from '../../../../shared/callout/vexa-callout';
import { VexaImageUpload } from '../../../../shared/image-upload/vexa-image-upload';
import { VexaPageFooter } from '../../../../shared/page-footer/vexa-page-footer';
import { PageHeader } from '../../../../shared/page-header/page-header';
import { VexaText } from '../../../../shared/text/vexa-text';
import { VexaSelfServeComplaintLoader } from '../../loader/vexa-self-serve-complaint-loader';
import type { SupportLoaderType } from '../../support.records';

@Component({
  selector: 'image-upload-layout',
  imports: [
    PageHeader,
    VexaButton,
    VexaCallout,
    VexaImageUpload,
    VexaPageFooter,
    VexaText,
    VexaSelfServeComplaintLoader,
  ],
  templateUrl: './image-upload-layout.html',
  styleUrl: './image-upload-layout.css',
})
export class ImageUploadLayout {
  readonly loaderType = input<SupportLoaderType | ''>('');
  readonly isRefundApplicable = input(false, { transform: booleanAttribute });
  /** Why the complaint was not taken. */
  readonly complaintFailure = input('');
  readonly feedbackData = input<{ sku_name?: string; params: string[] }[]>([]);
  /**
   * Has no default, unlike the other inputs: it stays undefined until the parent has a list to
   * give, and whoever reads it must allow for that.
   */
  readonly uploadedImages = input<string[]>();
  readonly imageLoader = input(false, { transform: booleanAttribute });

  readonly fileUpload = output<File>();
  readonly deleteImage = output<string>();
  readonly proceed = output<void>();
}
