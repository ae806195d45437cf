/*
 * Base for a component that puts one widget into its `SaAddComponent` host, by calling the
 * subclass's `draw` once after a render in the browser.
 */
import { Directive, afterNextRender, input, viewChild } from '@angular/core';
import { SaAddComponent } from '../../../shared/dynamic-component/sa-add-component';
import type { Widget } from '../widget.records';

/** The place of one widget, which is drawn there once. */
@Directive()
export abstract class WidgetPlace {
  readonly widget = input.required<Widget>();
  readonly backgroundColor = input<string>();
  readonly analyticsAttributeMeta = input<Record<string, unknown>>();
  readonly isLast = input(false);

  protected readonly host = viewChild.required(SaAddComponent);

  constructor() {
    // Required inputs and the view query would throw if read in the constructor; after the render
    // they are set.
    afterNextRender({ write: () => this.draw() });
  }

  protected abstract draw(): void;
}
