import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { UserService } from '../../../../core/session/user.service';
import { VexaProductDetailsFooter } from './vexa-product-details-footer';

function draw(isAnonymous: boolean, inputs: Record<string, unknown>) {
  TestBed.inject(UserService).setIsAnonymousUser(isAnonymous);
  const fixture = TestBed.createComponent(VexaProductDetailsFooter);
  const given = { showFooter: true, buttonInfo: { label: 'Add to cart' }, ...inputs };
  for (const [name, value] of Object.entries(given)) fixture.componentRef.setInput(name, value);
  const told: unknown[] = [];
  const { componentInstance: footer } = fixture;
  footer.handleButtonClick.subscribe(() => told.push('button'));
  footer.handleContinueClick.subscribe(() => told.push('continue'));
  footer.handleCounterClick.subscribe((change) => told.push(change));
  footer.handleDisabledPlusClick.subscribe(() => told.push('limit'));
  fixture.detectChanges();
  const buttons = [...(fixture.nativeElement as HTMLElement).querySelectorAll('button')];
  for (const button of buttons) button.click();
  return { texts: buttons.map((button) => button.textContent.trim()), told };
}

test.each([
  { who: 'signed in, nothing in the cart', quantity: 0, texts: ['Add to cart'], told: ['button'] },
  {
    who: 'signed in, two in the cart',
    quantity: 2,
    texts: ['Continue to shop', '', ''],
    told: ['continue', -1, 1],
  },
  {
    who: 'signed in, at the limit',
    quantity: 2,
    plusDisabled: true,
    texts: ['Continue to shop', '', ''],
    told: ['continue', -1, 'limit'],
  },
  {
    who: 'only looking around',
    isAnonymous: true,
    quantity: 2,
    texts: ['Add to cart'],
    told: ['button'],
  },
  {
    who: 'sold out',
    buttonInfo: { label: 'Sold out', disabled: true },
    texts: ['Sold out'],
    told: [],
  },
])('$who', ({ who: _, isAnonymous = false, texts, told, ...inputs }) => {
  expect(draw(isAnonymous, inputs)).toEqual({ texts, told });
});
