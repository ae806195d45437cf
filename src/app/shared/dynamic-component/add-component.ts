import { Directive, ViewContainerRef, inject } from '@angular/core';

/** Marks where a component chosen at run time goes. */
@Directive({ selector: '[addComponent]' })
export class AddComponent {
  readonly viewContainerRef = inject(ViewContainerRef);
}
