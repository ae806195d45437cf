import { ChangeDetectorRef, Directive, ViewContainerRef, inject } from '@angular/core';

/** Marks where a component chosen at run time goes; `cdr` draws it at once. */
@Directive({ selector: '[saAddComponent]' })
export class SaAddComponent {
  readonly viewContainerRef = inject(ViewContainerRef);
  readonly cdr = inject(ChangeDetectorRef);
}
