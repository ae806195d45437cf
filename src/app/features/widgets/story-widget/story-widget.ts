/*
 * Turns the data of one widget into a list of stories, their height and the attributes for
 * analytics. All but the height follow from the `widget` input through computed signals, so a new
 * widget refreshes them together; without one, the data is an empty object and the list is empty.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { STORY_WIDGET_LAYOUT } from '../layout-sizes';
import { RouterService } from '../../../core/navigation/router.service';
import { Column } from '../../../core/ui/column';
import { Stories } from '../../../shared/stories/stories';
import { type Story, StoryType } from '../../../shared/stories/story.records';
import { VexaText } from '../../../shared/text/vexa-text';
import { ItemType, type Widget, type WidgetItem } from '../widget.records';
import { WidgetBlock } from '../content-widget/widget-block';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, IMPRESSION } = WIDGET_ANALYTICS;

/** Stories across the whole width, with a heading and a button to the screen they tell of. */
@Component({
  selector: 'story-widget',
  imports: [Stories, VexaText, WidgetBlock],
  templateUrl: './story-widget.html',
  styleUrl: './story-widget.css',
})
export class StoryWidget {
  private readonly column = inject(Column);
  protected readonly routerService = inject(RouterService);

  readonly widget = input<Widget>();

  protected readonly impression = IMPRESSION.STORY_WIDGET;
  protected readonly activeIndex = signal(0);
  /**
   * Follows the width of the column, not of the screen, in whole pixels: the tests expect 433 for
   * a screen of 390.
   */
  protected readonly itemHeight = computed(() =>
    Math.round(this.column.width() * STORY_WIDGET_LAYOUT.ASPECT_RATIO),
  );
  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
  protected readonly stories = computed(() => (this.widgetData().items ?? []).map(toStory));
  protected readonly attributes = computed(() => {
    const { items = [], autoscroll } = this.widgetData();
    return {
      [ATTRIBUTES.ASSOCIATED_ITEM_IDS]: items.map(({ itemId }) => itemId),
      [ATTRIBUTES.AUTOSCROLL]: autoscroll,
    };
  });
  /**
   * The id as text, or an empty string without a widget; an id of 0 stays `0`, since `??` replaces
   * only null and undefined.
   */
  protected readonly parentAttributes = computed(() => ({
    parentWidgetId: String(this.widget()?.widgetId ?? ''),
  }));
}

/**
 * May stand below the class because `stories` reads it only when computed, after the module has
 * loaded. Any type but video counts as an image, and an item without a url keeps its place, so the
 * stories match the reported ids one to one.
 */
const toStory = ({ itemId, itemType, itemData }: WidgetItem): Story => ({
  id: itemId,
  type: itemType === ItemType.VIDEO ? StoryType.VIDEO : StoryType.IMAGE,
  url: itemData?.url ?? '',
});
