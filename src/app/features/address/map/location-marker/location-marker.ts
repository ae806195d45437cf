/*
 * Draws a chip of text over the picture of a pin's tail, all from its inputs. While `updating` is
 * set, a request to wait replaces the icon and both texts. With neither that nor a `text` the chip
 * is hidden, and the tail remains.
 */
import { Component, booleanAttribute, input } from '@angular/core';
import { VexaIcon } from '../../../../shared/icon/vexa-icon';
import { VexaText } from '../../../../shared/text/vexa-text';

/** The delivery pin: what is known of the place, over a tail whose tip marks it. */
@Component({
  selector: 'vexa-map-location-marker',
  imports: [VexaIcon, VexaText],
  template: `
    <div class="chip" role="status" [class.isError]="error()" [hidden]="!updating() && !text()">
      @if (updating()) {
        <vexa-text type="b2Medium">Please wait...</vexa-text>
      } @else {
        <span class="row">
          <vexa-icon [name]="error() ? 'warning_filled' : 'approve_filled'" />
          <vexa-text type="b2Medium">{{ text() }}</vexa-text>
        </span>
        <vexa-text class="subText" type="b4Regular">{{ subText() }}</vexa-text>
      }
    </div>
    <img src="/assets/icons/pin-tail.svg" alt="" />
  `,
  styleUrl: './location-marker.css',
})
export class LocationMarker {
  readonly text = input<string | null>();
  /**
   * Doesn't bring up the chip by itself: without `text` it stays unseen.
   */
  readonly subText = input<string | null>();
  /**
   * Changes the icon and the chip's class, not the words.
   */
  readonly error = input(false, { transform: booleanAttribute });
  readonly updating = input(false, { transform: booleanAttribute });
}
