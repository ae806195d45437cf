/*
 * Supplies the home page's header with the wallet balance and the gift flag, both turned from
 * streams into signals, and joins the search and wallet parts. Its inputs set its form: `sticky`
 * and `isMiniMasthead` become classes on the host element, which the stylesheet can build on.
 */
import { Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SaClick } from '../../../core/analytics/sa-click';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import { WidgetAdapter } from '../../widgets/widget.adapter';
import { WIDGET_ANALYTICS } from '../../widgets/widget-analytics';
import { HomeAdapter } from '../home.adapter';
import { HomeHeaderSearchAndGift } from './home-header-search-and-gift';
import { HomeHeaderWallet } from './home-header-wallet';

/** Lies open over the first widget; once the page is scrolled it is a slim bar. */
@Component({
  selector: 'home-header',
  imports: [HomeHeaderSearchAndGift, HomeHeaderWallet, SaClick, VexaIcon, VexaText],
  templateUrl: './home-header.html',
  styleUrl: './home-header.css',
  host: { '[class.sticky]': 'sticky()', '[class.isMiniMasthead]': 'isMiniMasthead()' },
})
export class HomeHeader {
  readonly sticky = input(false);
  readonly isMiniMasthead = input(false);
  readonly isMastheadV2 = input(false);
  readonly stickyHeaderCallout = input<string>();

  protected readonly routerService = inject(RouterService);
  private readonly widgetAdapter = inject(WidgetAdapter);

  /**
   * With `requireSync` the stream must emit as soon as it is subscribed to, or creating the header
   * throws. In return the signal is never undefined for want of a first value.
   */
  protected readonly walletBalance = toSignal(this.widgetAdapter.selectWalletBalance$, {
    requireSync: true,
  });
  /**
   * Has no such demand: it is undefined until the first value, which both child components accept
   * as no gift.
   */
  protected readonly showGiftIcon = toSignal(inject(HomeAdapter).showGiftIcon$);
  protected readonly searchClick = WIDGET_ANALYTICS.CLICK.HEADER_SEARCH_BUTTON;
}
