import { Component, booleanAttribute, inject, input } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import type { NavigationTarget } from '../../core/navigation/navigation-target';
import { RouterService } from '../../core/navigation/router.service';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';
import { CATEGORY_HEADER_CLICK_NAMES, type HeaderClickNames } from './click-names';

/**
 * The header of listing pages: back, a title, and search or a link in its place. What is put
 * inside stands before that.
 */
@Component({
  selector: 'category-header',
  imports: [SaClick, VexaIcon, VexaText],
  templateUrl: './category-header.html',
  styleUrl: './category-header.css',
})
export class CategoryHeader {
  protected readonly routerService = inject(RouterService);

  readonly headerText = input<string | null>();
  readonly subHeaderText = input<string | null>();
  readonly isSearchDisabled = input(false, { transform: booleanAttribute });
  readonly isTransparent = input(false, { transform: booleanAttribute });
  /** Keeps the title of a transparent header. */
  readonly shouldShowTitle = input(false, { transform: booleanAttribute });
  readonly isAlignLeft = input(true, { transform: booleanAttribute });
  readonly showCircularBackBtn = input(true, { transform: booleanAttribute });
  readonly showBackBtn = input(true, { transform: booleanAttribute });
  readonly alternateHeaderCta = input<NavigationTarget | null>();
  readonly clickAnalyticsObjectName = input<HeaderClickNames>(CATEGORY_HEADER_CLICK_NAMES);
}
