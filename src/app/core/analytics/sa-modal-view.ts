/*
 * Ties the reports about a modal to the life of its element: the view is reported once the element
 * is ready, the close when it is destroyed. Both need a modal name, but the switch for the view
 * does not affect the close.
 */
import {
  type AfterViewInit,
  Directive,
  type OnDestroy,
  booleanAttribute,
  input,
} from '@angular/core';
import { DEFAULT_TRAITS, EVENT_TYPES } from './event-types';
import { SaTraits } from './sa-traits';

/** Reports a modal's opening and its closing. */
@Directive({ selector: '[saModalView]' })
export class SaModalView extends SaTraits implements AfterViewInit, OnDestroy {
  readonly saModalName = input<string | null | undefined>();
  readonly saModalViewEnabled = input(true, { transform: booleanAttribute });
  /**
   * The default is not empty, so it replaces the element's object name at the close; passing empty
   * text or `null` keeps that name.
   */
  readonly saModalCloseObjectName = input<string | null | undefined>(DEFAULT_TRAITS.OBJECT_NAME);

  ngAfterViewInit(): void {
    const name = this.saModalName();
    if (name && this.saModalViewEnabled()) {
      this.analyticsService.trackModalView(this.buildModalTraits(name));
    }
  }

  ngOnDestroy(): void {
    const name = this.saModalName();
    if (!name) return;
    const traits = this.buildModalTraits(name);
    const object_name = this.saModalCloseObjectName() || traits.object_name;
    this.analyticsService.trackModalClose({ ...traits, object_name });
  }

  private buildModalTraits(name: string) {
    return this.buildTraits({ modal_name: name, event_type: EVENT_TYPES.MODAL_VIEW_EVENT });
  }
}
