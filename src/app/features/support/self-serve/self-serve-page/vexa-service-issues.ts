/*
 * Lists the service issues of a delivery as rows to tick and reports each choice to the parent and
 * to analytics. The list, the ticked ids and the impression attributes are all computed from one
 * section input, so a tick shows only after the parent passes a section with a changed selection.
 * Without issues the whole section is left out, and the impression directive with it.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { SaImpression } from '../../../../core/analytics/sa-impression';
import { VexaText } from '../../../../shared/text/vexa-text';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../../constants/support-analytics';
import type { SelfServeEntry, SelfServeSection, ServiceIssue } from '../../support.records';
import { VexaSelfServeListItem } from './vexa-self-serve-list-item';

/**
 * The section as it was received, joined with the issues chosen so far, so that the list and its
 * ticks arrive in one input and cannot be out of step.
 */
type ServiceSection = SelfServeSection & { selectedServiceIssues: ServiceIssue[] };

/** What can go wrong with a delivery itself. */
@Component({
  selector: 'vexa-service-issues',
  imports: [SaImpression, VexaSelfServeListItem, VexaText],
  template: `
    @if (serviceRelatedIssues().length) {
      <section
        class="screenSection"
        saImpression
        [saObjectName]="impression.OBJECT_NAME"
        [saEventName]="impression.EVENT_NAME"
        [saObjectValue]="interactionId()"
        [saAttributeList]="attributeList()"
      >
        <vexa-text type="h4Black" role="heading" aria-level="2">
          {{ serviceComputedData()?.name }}
        </vexa-text>
        <div class="card">
          @for (issue of serviceRelatedIssues(); track issue.id) {
            <vexa-self-serve-list-item
              [selected]="selectedIds().has(issue.id)"
              (clickHandler)="issueSelect(issue, $event)"
            >
              <span class="texts" [class.told]="issue.disabled">
                <span class="b2Medium">{{ issue.name }}</span>
                @if (issue.disabled && issue.complaint_id) {
                  <span class="b4Regular">Issue id #{{ issue.complaint_id }} already exists</span>
                }
              </span>
            </vexa-self-serve-list-item>
          }
        </div>
      </section>
    }
  `,
  styles: `
    .card {
      padding-block: 0;
    }
    vexa-self-serve-list-item + vexa-self-serve-list-item {
      border-top: 1px solid var(--vexa-color-border);
    }
    .texts {
      display: grid;
    }
    .told {
      color: var(--vexa-color-text-muted);
    }
  `,
})
export class VexaServiceIssues {
  private readonly rudderService = inject(RudderService);

  readonly serviceComputedData = input<ServiceSection | null>();
  readonly date = input<string>();
  readonly interactionId = input<string>();

  readonly serviceIssueSelected = output<{ selectedItem: SelfServeEntry; selected: boolean }>();

  /**
   * Kept as a field because a template can read members of the component but not imported
   * constants.
   */
  protected readonly impression =
    SUPPORT_ANALYTICS_CONSTANTS.IMPRESSION.SUPPORT_SERVICE_ISSUE_TYPE_LABLES_IMPRESSION;
  /**
   * The fallback to an empty array lets the template and attributeList use the list without null
   * checks.
   */
  protected readonly serviceRelatedIssues = computed(
    () => this.serviceComputedData()?.expand_template ?? [],
  );
  /**
   * Rows are matched by id, so a chosen issue may be a different object from the one listed. While
   * there is no section, the optional chain yields undefined, and a Set made from undefined is
   * empty.
   */
  protected readonly selectedIds = computed(
    () => new Set(this.serviceComputedData()?.selectedServiceIssues.map(({ id }) => id)),
  );
  /**
   * Holds a single JSON string with the ids and names in list order. It is computed again when the
   * issues or the date change, and JSON.stringify leaves out order_date while the date is
   * undefined.
   */
  protected readonly attributeList = computed(() => [
    JSON.stringify({
      template_ids: this.serviceRelatedIssues().map(({ id }) => id),
      template_names: this.serviceRelatedIssues().map(({ name }) => name),
      order_date: this.date(),
    }),
  ]);

  /**
   * `selected` is the state asked for, as the row emits it, not the current one. The parent is
   * told first, and the analytics record then carries the same value as select_flag.
   */
  protected issueSelect(selectedItem: SelfServeEntry, selected: boolean): void {
    this.serviceIssueSelected.emit({ selectedItem, selected });
    const { OBJECT_NAME, EVENT_NAME } =
      SUPPORT_ANALYTICS_CONSTANTS.CLICK.SUPPORT_SERVICE_ISSUE_TYPE_LABLE_CLICK;
    this.rudderService.trackImpression({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: selectedItem.name,
      attribute1: JSON.stringify({
        interaction_id: this.interactionId(),
        template_id: selectedItem.id,
        template_name: selectedItem.name,
        select_flag: selected,
        order_date: this.date(),
      }),
    });
  }
}
