/*
 * Loads the issue types of one delivery day and leads from a chosen type to its form. Each time
 * the page is entered it clears the earlier choice, sets day, slot and parent node in the store,
 * and then asks for the types; the answer returns through the adapter's streams to the layout.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import type { ViewWillEnter } from '@ionic/angular';
import { RouterService } from '../../../../core/navigation/router.service';
import { DELIVERY_SLOT } from '../../constants/support';
import { SupportPageAdapter } from '../../support-page.adapter';
import { type SelfServeEntry, SelfServeFetchState } from '../../support.records';
import { openingTopic } from '../opening-topic';
import { IssueTypesLayout } from './issue-types-layout';

/** The kinds of trouble that a delivery can have. */
@Component({
  selector: 'issue-types-page',
  imports: [IssueTypesLayout],
  template: `
    <issue-types-layout
      [date]="date"
      [isLoading]="isLoading()"
      [isAnswered]="isAnswered()"
      [issueTypes]="issueTypes()"
      [failure]="failure()"
      (issueSelect)="goToSelfServePage($event)"
    />
  `,
})
export class IssueTypesPage implements ViewWillEnter {
  private readonly adapter = inject(SupportPageAdapter);
  private readonly routerService = inject(RouterService);
  /**
   * Has to be read in a field initialiser or the constructor, since openingTopic calls inject.
   */
  private readonly nodeId = openingTopic();

  protected readonly date = inject(ActivatedRoute).snapshot.paramMap.get('date') ?? '';
  protected readonly issueTypes = toSignal(this.adapter.issueTypes$);
  protected readonly failure = toSignal(this.adapter.selfServeFailure$);
  private readonly interactionId = toSignal(this.adapter.selectInteractionId$);
  private readonly fetchState = toSignal(this.adapter.selectFetchSelfServeApi$);
  protected readonly isLoading = computed(
    () => this.fetchState() === SelfServeFetchState.FETCHING_SELF_SERVE,
  );

  /**
   * A fetch state that is neither fetching nor idle counts as not answered, so the layout does not
   * claim that there is nothing to report.
   */
  protected readonly isAnswered = computed(() => this.fetchState() === SelfServeFetchState.IDLE);

  ionViewWillEnter(): void {
    // With a type chosen before, the server would answer with its items.
    this.adapter.setSelectedIssue();
    // Day, slot and parent node are stored before the request goes out, so the store already
    // describes this topic when the answer arrives.
    this.adapter.setDateSlot(this.date, DELIVERY_SLOT);
    this.adapter.setParentNodeId(this.nodeId);
    this.adapter.selfServeGet(this.nodeId);
  }

  protected goToSelfServePage(issue: SelfServeEntry): void {
    // Must come before the navigation: the form's page looks for the selected type while it is
    // built, and without one it has to find it again by node_id or leave for the support root.
    this.adapter.setSelectedIssue(issue);
    void this.routerService.goToSelfServePage(
      {
        state: { navigatedFromIssueType: true, node_id: issue.id },
        queryParams: { interactionId: this.interactionId() },
      },
      this.date,
    );
  }
}
