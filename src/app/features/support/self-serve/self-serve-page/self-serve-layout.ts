/*
 * Draws the complaint form and decides whether "Proceed" may go on. Selections, quantities and
 * notes go up through outputs and come back as inputs from the store; the layout itself keeps only
 * the latest note and whether the notes are open, both for the analytics. "Proceed" first takes
 * the caret out of the notes, then validates, and either leads to the first marked error or tells
 * the parent to go on and reports what was chosen.
 */
import {
  Component,
  DOCUMENT,
  ElementRef,
  booleanAttribute,
  computed,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { RudderService } from '../../../../core/analytics/rudder.service';
import { TOAST_TEXTS } from '../../../../core/constants/toast-texts';
import { DateService } from '../../../../core/text/date.service';
import { ToastService } from '../../../../core/ui/toast.service';
import { VexaButton } from '../../../../shared/button/vexa-button';
import { VexaCallout } from '../../../../shared/callout/vexa-callout';
import { VexaLoader } from '../../../../shared/loader/vexa-loader';
import { VexaPageFooter } from '../../../../shared/page-footer/vexa-page-footer';
import { PageHeader } from '../../../../shared/page-header/page-header';
import { SUPPORT_ANALYTICS_CONSTANTS } from '../../constants/support-analytics';
import { SupportPageService } from '../../support-page.service';
import type {
  SelfServeEntry,
  SelfServeIssueItem,
  SelfServeSection,
  ServiceIssue,
  SupportLoaderType,
} from '../../support.records';
import { VexaSelfServeComplaintLoader } from '../../loader/vexa-self-serve-complaint-loader';
import { itemLists, proceedTraits } from '../proceed-traits';
import { VexaNotes } from './vexa-notes';
import { VexaOrderIssues } from './vexa-order-issues';
import { VexaServiceIssues } from './vexa-service-issues';

/**
 * Looked up with querySelector, which returns the first match in document order, so the topmost
 * mark is shown.
 */
const ERROR_MARK = '#selfServeErrorMsg';

@Component({
  selector: 'self-serve-layout',
  imports: [
    PageHeader,
    VexaButton,
    VexaCallout,
    VexaLoader,
    VexaNotes,
    VexaOrderIssues,
    VexaPageFooter,
    VexaServiceIssues,
    VexaSelfServeComplaintLoader,
  ],
  templateUrl: './self-serve-layout.html',
  styleUrl: './self-serve-layout.css',
})
export class SelfServeLayout {
  private readonly dateService = inject(DateService);
  private readonly rudderService = inject(RudderService);
  private readonly supportPageService = inject(SupportPageService);
  private readonly toastService = inject(ToastService);
  private readonly document = inject(DOCUMENT);
  /**
   * The search for error marks stays within this component, so marks on another page that is still
   * in the document are not found.
   */
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The delivery's day, YYYY-MM-DD. */
  readonly date = input('');
  readonly isLoading = input(false, { transform: booleanAttribute });
  /** Only then an empty form means that there is nothing to report. */
  readonly isAnswered = input(false, { transform: booleanAttribute });
  readonly loaderType = input<SupportLoaderType | ''>('');
  readonly isRefundApplicable = input(false, { transform: booleanAttribute });
  /** Why the complaint was not taken. */
  readonly complaintFailure = input('');
  readonly orderRelatedIssues = input<Record<number, SelfServeIssueItem>>();
  readonly orderData = input<SelfServeSection>();
  readonly quantityData = input<SelfServeSection>();
  readonly serviceComputedData = input<
    SelfServeSection & { selectedServiceIssues: ServiceIssue[] }
  >();
  readonly notesComputedData = input<{ childName?: string } | null>();
  readonly notes = input<string>();
  readonly selectedOrdersWithIssue = input<SelfServeIssueItem[]>();
  readonly selectedServiceIssues = input<ServiceIssue[]>();
  readonly selectInteractionId = input<string>();
  readonly selectSelectedIssueType = input<Partial<SelfServeEntry> | null>();
  /** Why there is no form. */
  readonly failure = input<string>();

  readonly orderSelected = output<{ selectedItem: SelfServeIssueItem; selected: boolean }>();
  readonly quantityChanged = output<{ direction: number; itemId: number }>();
  readonly serviceIssueSelected = output<{ selectedItem: SelfServeEntry; selected: boolean }>();
  readonly updateNotesData = output<string>();
  /** "Proceed", with all that is needed. */
  readonly navigatePage = output<void>();

  /**
   * A plain field, as nothing on screen depends on it. It is undefined until the notes are first
   * toggled, and JSON.stringify then leaves notes_status out.
   */
  private isNotesOpen?: boolean;
  /** Ahead of the input, which follows with the next drawing. */
  private readonly writtenNotes = linkedSignal(() => this.notes());
  protected readonly formattedDate = computed(() => {
    const date = this.dateService.dateFromText(this.date());
    return date && this.dateService.textFromDate(date, 'dd LLLL yyyy');
  });
  /**
   * Items or service issues are each enough to make a form; inputs that have not arrived count as
   * empty.
   */
  protected readonly isEmpty = computed(
    () =>
      !Object.keys(this.orderRelatedIssues() ?? {}).length &&
      !this.serviceComputedData()?.expand_template?.length,
  );
  protected readonly isNothingSelected = computed(
    () => !this.selectedOrdersWithIssue()?.length && !this.selectedServiceIssues()?.length,
  );

  protected proceedHandler(): void {
    // A phone leaves the caret in the notes, which are stored when it goes.
    (this.document.activeElement as HTMLElement | null)?.blur();
    // Checked after the blur, so a note typed during loading is kept even though the tap goes no
    // further.
    if (this.isLoading()) return;
    const items = this.selectedOrdersWithIssue() ?? [];
    // True means that something is missing or wrong: the parent is not told and nothing is
    // reported.
    if (this.supportPageService.validateOrders(items, this.selectSelectedIssueType())) {
      // The marks are drawn first.
      setTimeout(() => this.showFirstError());
      return;
    }
    // The parent acts on this before report runs. `items` was read earlier, so the report names
    // the same items that were validated.
    this.navigatePage.emit();
    this.report(items);
  }

  /**
   * The blur in proceedHandler stores the note, and report follows in the same turn, before the
   * parent's binding is refreshed. Read from the `notes` input, "An hour late" would still be
   * missing; the local signal has it already.
   */
  protected keepNotes(notes: string): void {
    this.writtenNotes.set(notes);
    this.updateNotesData.emit(notes);
  }

  protected toggleNotes(isOpen: boolean): void {
    this.isNotesOpen = isOpen;
  }

  /**
   * Errors can lack a mark in the form, and then a toast makes sure that the tap does not go
   * unanswered.
   */
  private showFirstError(): void {
    const mark = this.element.querySelector(ERROR_MARK);
    if (mark) mark.scrollIntoView({ behavior: 'smooth', block: 'center' });
    else void this.toastService.present(TOAST_TEXTS.SOME_THING_WENT_WRONG);
  }

  /**
   * Sends two events: the choice together with the note, and then the note by itself with the
   * state of the notes box.
   */
  private report(items: readonly SelfServeIssueItem[]): void {
    const common = { interaction_id: this.selectInteractionId(), order_date: this.date() };
    const service = this.selectedServiceIssues() ?? [];
    // Items take precedence: if any are selected, the service issues are not reported. With none,
    // a service issue with id 1 and name "Late" gives template_ids [1] and template_names under
    // template_name, ["Late"].
    const chosen = items.length
      ? { ...itemLists(items), complaint: this.selectSelectedIssueType()?.name }
      : {
          order_id: [],
          template_name: service.map(({ name }) => name),
          template_ids: service.map(({ id }) => id),
        };
    this.rudderService.trackClick(
      proceedTraits({ ...common, ...chosen, add_note_detail: this.writtenNotes() }),
    );
    const { OBJECT_NAME, EVENT_NAME } =
      SUPPORT_ANALYTICS_CONSTANTS.IMPRESSION.SUPPORT_SELF_SERVE_NOTES_IMPRESSION;
    this.rudderService.trackClick({
      object_name: OBJECT_NAME,
      event_name: EVENT_NAME,
      object_value: this.writtenNotes(),
      attribute1: JSON.stringify({
        interaction_id: common.interaction_id,
        notes_status: this.isNotesOpen,
        order_date: common.order_date,
      }),
    });
  }
}
