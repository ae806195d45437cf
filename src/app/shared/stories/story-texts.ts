/*
 * Lays a story's header, title and subtitle over its media, with a button at the bottom if the
 * story has `ctaInfo`. Everything shown is read from the one story input, and a click hands the
 * button's target to the router service. The host has no z-index, so the button's 2 can rank
 * directly against the 1 of the tap layer in `StoryZones`. A z-index on the host would enclose the
 * button and could put it beneath that layer, which would then take its clicks.
 */
import { Component, inject, input } from '@angular/core';
import { SaClick } from '../../core/analytics/sa-click';
import { SaImpression } from '../../core/analytics/sa-impression';
import { RouterService } from '../../core/navigation/router.service';
import { VexaIcon } from '../icon/vexa-icon';
import { VexaText } from '../text/vexa-text';
import { STORY_ANALYTICS } from './story-analytics';
import type { Story } from './story.records';

/** What is written over a story, and the button that leads on from it. */
@Component({
  selector: 'story-texts',
  imports: [SaClick, SaImpression, VexaIcon, VexaText],
  template: `
    <div class="texts">
      <vexa-text type="ac1" truncate>{{ story().header }}</vexa-text>
      <vexa-text class="title" type="h4StyledText" truncate>{{ story().title }}</vexa-text>
      <vexa-text class="subtitle" type="b2Medium" truncate>{{ story().subtitle }}</vexa-text>
    </div>
    @if (story().ctaInfo; as cta) {
      <button
        type="button"
        saClick
        [saObjectName]="click.OBJECT_NAME"
        [saEventName]="click.EVENT_NAME"
        (click)="routerService.navigateToTarget(cta.target)"
      >
        <vexa-text
          type="b3Black"
          truncate
          saImpression
          [saObjectName]="impression.OBJECT_NAME"
          [saEventName]="impression.EVENT_NAME"
          >{{ cta.target?.label }}</vexa-text
        >
        <vexa-icon name="chevron_right" />
      </button>
    }
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      align-items: flex-start;
      justify-content: space-between;
      padding: 168px 20px var(--stories-texts-bottom, 46px);
      background: var(--stories-texts-shade, none);
      color: var(--vexa-color-on-dark);
    }
    .texts {
      width: 100%;
    }
    vexa-text {
      --vexa-text-color: currentcolor;
    }
    .texts > :first-child {
      min-height: 16px;
    }
    .title {
      --vexa-text-truncate-line-count: 2;
    }
    .subtitle {
      --vexa-text-truncate-line-count: 2;

      width: 60%;
    }
    button vexa-text {
      --vexa-text-transform: uppercase;
    }
    button {
      position: relative;
      z-index: 2;
      display: flex;
      align-items: center;
      gap: var(--vexa-space-tiny);
      max-width: 100%;
      min-height: var(--vexa-touch-target);
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      text-align: start;
    }
  `,
})
export class StoryTexts {
  protected readonly routerService = inject(RouterService);

  /**
   * Required, so the template reads it without a null check. Its parts may still be missing: the
   * header's line keeps a height of 16px, so the title does not move up without one.
   */
  readonly story = input.required<Story>();

  /**
   * The click names go on the button and the impression names on the label inside it, so the two
   * events are reported from different elements.
   */
  protected readonly click = STORY_ANALYTICS.CLICK.CTA;
  protected readonly impression = STORY_ANALYTICS.IMPRESSION.CTA;
}
