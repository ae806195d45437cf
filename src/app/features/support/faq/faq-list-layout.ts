/*
 * Draws the list for the three upper help levels and decides where a tapped row leads. Each tap is
 * reported first; then a leaf is handed to the support service, while other rows store the
 * headings for the next page before moving on. From there the node's nav data chooses between an
 * agent, a given address and the next help level. The level input steers both which heading is
 * stored and which page opens.
 */
import {
  Component,
  booleanAttribute,
  effect,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { RudderService } from '../../../core/analytics/rudder.service';
import { RouterService } from '../../../core/navigation/router.service';
import { VexaLoader } from '../../../shared/loader/vexa-loader';
import { PageHeader } from '../../../shared/page-header/page-header';
import { VexaText } from '../../../shared/text/vexa-text';
import { AgentHandOver } from '../agent-hand-over';
import { SUPPORT_CHAT_QUERY_PREFIX, SUPPORT_TEXTS } from '../constants/support';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../constants/support-analytics';
import { SupportPageAdapter } from '../support-page.adapter';
import { SupportPageService } from '../support-page.service';
import type { SupportNode } from '../support.records';
import { VexaSelfServeComplaintLoader } from '../loader/vexa-self-serve-complaint-loader';
import { VexaSupportList } from '../support-list/vexa-support-list';

/**
 * The value also travels as pageName in the navigation state, so the next page knows which level
 * was tapped.
 */
type Level = 'L1' | 'L2' | 'L3';

/** The topics, groups or questions below one node. */
@Component({
  selector: 'faq-list-layout',
  imports: [PageHeader, VexaSupportList, VexaLoader, VexaText, VexaSelfServeComplaintLoader],
  providers: [AgentHandOver],
  template: `
    <main class="screen">
      @if (isHandedOver()) {
        <vexa-self-serve-complaint-loader loaderType="freshchat-redirection-process" />
      } @else {
        <page-header showHeader [title]="texts.FAQ_TITLE" />
        @if (isLoading()) {
          <vexa-loader />
        } @else {
          <section class="screenSection">
            <vexa-text type="h4Black" role="heading" aria-level="2">{{ title() }}</vexa-text>
            @if (nodes()?.length) {
              <vexa-support-list [listItems]="nodes()" (handleListClick)="listClick($event)" />
            }
          </section>
        }
      }
    </main>
  `,
  styles: `
    vexa-loader {
      margin: auto;
    }
  `,
})
export class FaqListLayout {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly agentHandOver = inject(AgentHandOver);
  private readonly routerService = inject(RouterService);
  private readonly rudderService = inject(RudderService);
  private readonly supportPageService = inject(SupportPageService);

  readonly level = input.required<Level>();
  readonly title = input<string | null>();
  /**
   * Undefined and empty lists look the same: the heading stays and no list is drawn.
   */
  readonly nodes = input<SupportNode[]>();
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly isNavigatedFromFAQSearch = input(false, { transform: booleanAttribute });
  readonly interactionId = input<string>();

  protected readonly texts = SUPPORT_TEXTS;
  /**
   * Once true, the hand-over loader takes the place of the whole screen, header included.
   */
  protected readonly isHandedOver = signal(false);

  constructor() {
    // Runs again whenever the nodes change, and passes an empty list of ids while there are none.
    effect(() => {
      const ids = (this.nodes() ?? []).map(({ id }) => id);
      // Untracked, so that signals read inside the service don't become triggers of this effect.
      untracked(() => this.supportPageService.prefetchCloseAccountGifsOnCloseAccountFaqNode(ids));
    });
  }

  protected listClick(node: SupportNode): void {
    this.report(node);
    // A node counts as a leaf only when it has neither children nor a next page; a childless node
    // with next_page_url goes on below.
    if (!node.has_child && !node.next_page_url) {
      this.supportPageService.actionOnFaqListItemClick(node, this.interactionId() ?? '');
      return;
    }
    // Must come before the navigation, because the pages below take their headings from the
    // adapter.
    this.keepPlace(node);
    const nav = node.data?.nav;
    // Transfer to an agent is tested before the url, so a node with both goes to the agent.
    if (nav?.transferToAgent) {
      this.isHandedOver.set(true);
      this.agentHandOver.redirectToAgent(SUPPORT_CHAT_QUERY_PREFIX + node.name);
    } else if (nav?.url) {
      this.routerService.navigateUrlByType(nav.url, nav.type, { state: { header: node.name } });
    } else {
      this.openNextLevel(node);
    }
  }

  /** For the headings of the pages below. */
  private keepPlace({ id, name }: SupportNode): void {
    const level = this.level();
    if (level === 'L1') this.adapter.setFaqPageL1HeaderText(name);
    // On a list opened from the search the L2 heading is left untouched.
    if (level === 'L2' && !this.isNavigatedFromFAQSearch()) {
      this.adapter.setFaqPageL2HeaderText(name);
    }
    if (level === 'L3') this.adapter.setLastNodeIdClicked(id);
  }

  private openNextLevel({ id, name }: SupportNode): void {
    const level = this.level();
    // The search flag is passed on from L2 alone; taps on L1 and L3 send false even if the input
    // is set.
    const isNavigatedFromFAQSearch = level === 'L2' && this.isNavigatedFromFAQSearch();
    const extras = {
      state: { pageName: level, faqName: name, isNavigatedFromFAQSearch },
      queryParams: { interactionId: this.interactionId() },
    };
    // Each level opens the one below it: a tap on L1 with id 12 goes to the L2 page of node 12.
    if (level === 'L1') void this.routerService.goToFaqL2SupportPage(extras, id);
    if (level === 'L2') void this.routerService.goToFaqPage(extras, id);
    if (level === 'L3') void this.routerService.goToFaqL4SupportPage(extras, id);
  }

  private report({ id, name }: SupportNode): void {
    const { OBJECT_NAME, EVENT_NAME } = SUPPORT_ANALYTICS_CONSTANTS.CLICK.SUPPORT_CLICK;
    // JSON.stringify drops undefined values, so interaction_id is absent from attribute1 until the
    // input has one.
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: name,
      attribute1: JSON.stringify({
        interaction_id: this.interactionId(),
        node_level: this.level(),
        node_id: id,
      }),
    });
  }
}
