/*
 * Turns a widget's items into stories and hands them to the player, with the widget's header as a
 * line of text below. The list is computed from the widget, so it's rebuilt when another one comes
 * in. On leaving, the component also sets the text of the status bar to dark.
 */
import { Component, DestroyRef, computed, inject, input } from '@angular/core';
import { HOME_HEADER_LAYOUT } from '../layout-sizes';
import { PlatformService } from '../../../core/native/platform.service';
import { Stories } from '../../../shared/stories/stories';
import { type Story, StoryType } from '../../../shared/stories/story.records';
import { VexaText } from '../../../shared/text/vexa-text';
import type { Widget, WidgetItem } from '../widget.records';
import { WidgetBlock } from '../content-widget/widget-block';
import { WIDGET_ANALYTICS } from '../widget-analytics';

const { ATTRIBUTES, IMPRESSION } = WIDGET_ANALYTICS;

/** The stories at the top of the home page. */
@Component({
  selector: 'masthead',
  imports: [Stories, VexaText, WidgetBlock],
  template: `
    <widget-block [widget]="widget()" [impression]="impression">
      <stories
        [stories]="stories()"
        [imageDuration]="5.5"
        [showStoryTextOverlay]="true"
        [mediaHeight]="height"
        [priorityImage]="true"
        imageLoadStrategy="sync"
        [analyticsAttributesFromParent]="parentAttributes()"
      />
      @if (widgetData().header; as header) {
        <vexa-text type="b2Regular" truncate>{{ header }}</vexa-text>
      }
    </widget-block>
  `,
  styleUrl: './masthead.css',
})
export class Masthead {
  readonly widget = input<Widget>();

  protected readonly height = HOME_HEADER_LAYOUT.mastheadHeight;
  protected readonly impression = IMPRESSION.MASTHEAD;
  protected readonly widgetData = computed(() => this.widget()?.widgetData ?? {});
  /**
   * The function gives back a list of one story or none, and flatMap joins these, which drops the
   * items without media in the same pass.
   */
  protected readonly stories = computed(() => (this.widgetData().items ?? []).flatMap(toStory));
  protected readonly parentAttributes = computed(() => ({
    [ATTRIBUTES.WIDGET_ID]: this.widget()?.widgetId,
  }));

  constructor() {
    // Fetched here because inject works only while the component is being built, not in the
    // callback that runs when it's destroyed.
    const platformService = inject(PlatformService);
    inject(DestroyRef).onDestroy(() => void platformService.setStatusBarTextDark());
  }
}

/**
 * The id is the item's index before any are dropped, so it still points into the widget's own
 * list. An item without data counts as one without media.
 */
function toStory({ itemData }: WidgetItem, id: number): Story[] {
  const { url, videoUrl, header, title, subtitle, ctaInfo } = itemData ?? {};
  const texts = { id, url, header, title, subtitle, ctaInfo };
  // A video decides the type even if there is a picture too; the picture's url then travels along
  // beside it.
  if (videoUrl) return [{ ...texts, type: StoryType.RICH, secondaryUrl: videoUrl }];
  return url ? [{ ...texts, type: StoryType.IMAGE }] : [];
}
