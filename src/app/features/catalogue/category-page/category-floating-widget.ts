/*
 * Offers a category's sub-categories in a panel whose open state belongs to the parent. The widget
 * asks for a change through handleWidgetToggleStatus and shows it once widgetClosed comes back
 * changed. A tap asks for opening after a short delay, Escape asks for closing while the panel is
 * open, and after opening the selected entry is scrolled into view.
 */
import {
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  afterNextRender,
  effect,
  inject,
  input,
  output,
} from '@angular/core';
import { AnalyticsService } from '../../../core/analytics/analytics.service';
import { SaClick } from '../../../core/analytics/sa-click';
import { SaImpression } from '../../../core/analytics/sa-impression';
import { VexaIcon } from '../../../shared/icon/vexa-icon';
import { VexaText } from '../../../shared/text/vexa-text';
import type { L2CategoryEntry } from '../catalogue.records';
import { FloatingImageWithTitle } from './floating-image-with-title';

const COLUMNS = 3;
const OPENING_MS = 100;

/** A button over the page that opens into the category's other shelves. */
@Component({
  selector: 'category-floating-widget',
  imports: [FloatingImageWithTitle, SaClick, SaImpression, VexaIcon, VexaText],
  templateUrl: './category-floating-widget.html',
  styleUrl: './category-floating-widget.css',
  host: {
    '(document:keydown.escape)': 'widgetClosed() || handleWidgetToggleStatus.emit(true)',
  },
})
export class CategoryFloatingWidget {
  private readonly analyticsService = inject(AnalyticsService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private opening?: ReturnType<typeof setTimeout>;

  readonly widgetClosed = input(true);
  readonly subCategories = input<L2CategoryEntry[]>([]);
  readonly selectedL2Category = input<L2CategoryEntry>();
  readonly l1Category = input<string>();

  /** What the page shall make of it: true for closed. */
  readonly handleWidgetToggleStatus = output<boolean>();
  readonly handleWidgetItemClick = output<L2CategoryEntry>();

  constructor() {
    const injector = inject(Injector);
    // Without this a pending timer could emit after the component is gone, and Angular throws on
    // an output emitted after destruction.
    inject(DestroyRef).onDestroy(() => clearTimeout(this.opening));
    effect(() => {
      if (this.widgetClosed()) return;
      // The entries of the open panel can be looked up only after rendering. An effect's callback
      // is no injection context, so the injector is passed by hand.
      afterNextRender({ write: () => this.scrollToSelectedSubCategory() }, { injector });
    });
  }

  protected handleOpenWidget(event: Event): void {
    // Keeps the tap from reaching listeners further up the page.
    event.stopPropagation();
    // A second tap within the 100 ms restarts the wait, so the two lead to one emit.
    clearTimeout(this.opening);
    this.opening = setTimeout(() => this.handleWidgetToggleStatus.emit(false), OPENING_MS);
    // Sends one impression per sub-category at the tap itself, without waiting for the timer;
    // positions count from 1, so index 0 is reported as 1.
    this.subCategories().forEach(({ id }, index) =>
      this.analyticsService.trackImpression({
        event_type: 'impression',
        event_name: 'floating_sub_category_impression',
        object_name: 'sub_category',
        object_value: String(id),
        attribute1: this.describe({ subcat_id: id, subcat_position: index + 1 }),
      }),
    );
  }

  /**
   * Gives a zero-based column: index 4 lies in column 1, index 6 in column 0 of the next row.
   */
  protected columnOf(index: number): number {
    return index % COLUMNS;
  }

  /**
   * The flag is spread in last, so it wins over one of the same name in the attributes.
   */
  protected describe(attributes: Record<string, unknown>): string {
    return JSON.stringify({ ...attributes, floating_subcat_flag: !this.widgetClosed() });
  }

  private scrollToSelectedSubCategory(): void {
    // Does nothing when no entry is marked current; "nearest" scrolls no further than needed and
    // leaves an entry already in view where it is.
    this.element.querySelector('[aria-current]')?.scrollIntoView({ block: 'nearest' });
  }
}
