/*
 * Shows the sheet that explains a benefit or a fee, and handles its two ways on: a call to action
 * that may lead to an address, and a close button. Both report a click first, labelled with
 * refererScreen so that reports from different openers can be told apart. The component doesn't
 * close itself but emits closeModal for the parent to act on.
 */
import { Component, inject, input, output } from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { RouterService } from '../../../../core/navigation/router.service';
import { Column } from '../../../../core/ui/column';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaImage } from '../../../../shared/image/vexa-image';
import { VexaModal } from '../../../../shared/modal/vexa-modal';
import { VexaText } from '../../../../shared/text/vexa-text';
import { CART_BENEFIT_IMAGE_MARGIN } from '../../../widgets/layout-sizes';
import { CART_ANALYTICS_EVENTS } from '../../cart-analytics';
import type { BenefitSheetInfo } from '../../cart-meta.records';
import { CartEvents } from '../cart-events';
import { isSafeAddress } from './web-address';

const { BUTTON_CLICK, CART_BENEFIT_MODAL_CTA_CLICK } = CART_ANALYTICS_EVENTS.CLICK;

/** Explains a benefit or a fee. */
@Component({
  selector: 'cart-benefit-modal-data',
  imports: [VexaButton, VexaIcon, VexaImage, VexaModal, VexaText],
  templateUrl: './cart-benefit-modal-data.html',
  styleUrl: './cart-benefit-modal-data.css',
})
export class CartBenefitModalData {
  private readonly cartEvents = inject(CartEvents);
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);

  readonly modalData = input<BenefitSheetInfo | null>();
  readonly refererScreen = input('');
  readonly closeModal = output<void>();

  protected readonly closeText = 'Got it!';
  /**
   * Measured once, when the component is created, and rounded down to whole pixels. A later change
   * of the column's width doesn't reach it.
   */
  protected readonly imageWidth = Math.floor(inject(Column).width() - CART_BENEFIT_IMAGE_MARGIN);

  protected handleCtaClick(cta: { text?: string; url?: string; isOutsideRedirection?: boolean }) {
    const { text, url = '', isOutsideRedirection } = cta;
    // Reported before the address is checked, so a call to action without a usable address is
    // still counted.
    this.trackClick(`${this.refererScreen()}_tnc`, `${CART_BENEFIT_MODAL_CTA_CLICK}_tnc`, text, {
      url,
      is_outside_url: isOutsideRedirection,
    });
    // An empty address, or one that isSafeAddress refuses, leads nowhere. This has to come before
    // the choice of route, as the branches below open whatever they get.
    if (!url || !isSafeAddress(url)) return;
    // URL.canParse gets no base, so a path such as "/offers" fails to parse and goes to the app's
    // router. A full address with a scheme parses, and isOutsideRedirection then picks the
    // external browser over the in-app one.
    if (!URL.canParse(url)) void this.routerService.goToUrl(url);
    else if (isOutsideRedirection) this.routerService.openExternalUrl(url);
    else this.routerService.openInAppBrowser(url);
  }

  protected handleCloseClick(): void {
    this.trackClick(this.refererScreen(), BUTTON_CLICK, this.closeText);
    this.closeModal.emit();
  }

  private trackClick(object: string, event: string, value?: string, fields?: object): void {
    this.rudderService.trackClick({
      event_type: 'click',
      object_name: object,
      event_name: event,
      object_value: value,
      attribute1: this.cartEvents.attributes({
        reference_modal: this.refererScreen(),
        ...fields,
      }),
    });
  }
}
