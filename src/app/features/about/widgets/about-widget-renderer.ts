/*
 * Turns a widget's type name into a component and draws it through NgComponentOutlet. Two computed
 * values follow the widget: one looks up the class, the other wraps the widget's data as inputs.
 * While the class stays the same, new data goes to the component already drawn.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, type Type, computed, input } from '@angular/core';
import type { AboutWidget } from '../about.records';
import { AboutCalloutQuote } from './about-callout-quote';
import { AboutCardWithMultipleItem } from './about-card-with-multiple-item';
import { AboutCuratedCollection } from './about-curated-collection';
import { AboutFaqSection } from './about-faq-section';
import { AboutMultipleCard } from './about-multiple-card';
import { AboutSingleColouredCard } from './about-single-coloured-card';

/**
 * Each class listed here must have an input called data, because that is the one name the inputs
 * are passed under.
 */
const COMPONENT_WIDGET = new Map<string, Type<unknown>>([
  ['cardWithMultipleItem', AboutCardWithMultipleItem],
  ['faqSection', AboutFaqSection],
  ['curatedCollection', AboutCuratedCollection],
  ['singleColouredCard', AboutSingleColouredCard],
  ['multipleCard', AboutMultipleCard],
  ['calloutQuote', AboutCalloutQuote],
]);

/** Draws the widget that the server names; one that this version doesn't know takes no room. */
@Component({
  selector: 'about-widget-renderer',
  imports: [NgComponentOutlet],
  template: `<ng-container
    [ngComponentOutlet]="component()"
    [ngComponentOutletInputs]="inputs()"
  />`,
  styles: `
    :host {
      display: block;
      flex: none;
    }
  `,
})
export class AboutWidgetRenderer {
  readonly widgetItem = input.required<AboutWidget>();

  /**
   * Map.get gives undefined for an unknown type; null tells the outlet to draw nothing.
   */
  protected readonly component = computed(
    () => COMPONENT_WIDGET.get(this.widgetItem().widgetType) ?? null,
  );
  /**
   * A widget without data passes an empty object, so the component's data is never undefined.
   */
  protected readonly inputs = computed(() => ({ data: this.widgetItem().widgetData ?? {} }));
}
