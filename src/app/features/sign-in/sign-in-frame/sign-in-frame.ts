import { Component, booleanAttribute, input } from '@angular/core';
import { injectKeyboardHeight } from './keyboard-height';

/** What both sign-in pages stand in: the picture, the logo, a tagline and the sheet with the form. */
@Component({
  selector: 'sign-in-frame',
  host: { '[style.--keyboard-height.px]': 'keyboardHeight()' },
  templateUrl: './sign-in-frame.html',
  styleUrl: './sign-in-frame.css',
})
export class SignInFrame {
  readonly tagline = input.required<readonly string[]>();
  /** While the customer types, the tagline makes room for the keyboard. */
  readonly isTyping = input(false, { transform: booleanAttribute });

  protected readonly keyboardHeight = injectKeyboardHeight();
}
