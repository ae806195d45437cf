/*
 * Takes the customer's details and the scroll state from the parent and holds no state of its own.
 * A tap on the address goes back as an event without a value, so the parent decides what follows.
 */
import { Component, inject, input, output } from '@angular/core';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';

/** Who is signed in, and where their deliveries go. */
@Component({
  selector: 'account-page-header',
  imports: [PageHeader, SaClick, SaImpression, VexaIcon, VexaText],
  templateUrl: './account-page-header.html',
  styleUrl: './account-page-header.css',
})
export class AccountPageHeader {
  /**
   * Protected rather than private, because a template cannot reach private members.
   */
  protected readonly routerService = inject(RouterService);

  /**
   * The four texts have no default: they are undefined until bound and may be null afterwards, so
   * the template has to cope with both.
   */
  readonly userName = input<string | null>();
  readonly mobileNumber = input<string | null>();
  readonly email = input<string | null>();
  readonly address = input<string | null>();
  readonly showHeaderAfterScroll = input(false);
  readonly attributeList = input<readonly string[]>([]);
  readonly handleAddressClick = output<void>();
}
