/*
 * Holds the story player in `masthead` still, releases it and taps it forward and back, telling by
 * the visible text which story is on.
 */
import { expect, test } from './support.ts';

test('the stories on home move on, back and at a tap, and wait under a finger', async ({
  page,
}) => {
  await page.goto('/home');
  const player = page.locator('masthead');
  const [first, second] = [player.getByText('Tomatoes'), player.getByText('Bread')];
  const next = player.getByRole('button', { name: 'Next story' });

  await expect(first).toBeVisible();
  await next.hover({ position: { x: 200, y: 300 } });
  await page.mouse.down();
  // The button stays down for 6.5 s of real time; only after its release may `Bread` follow by
  // itself, within 8 s.
  await page.waitForTimeout(6500);
  await expect(first).toBeVisible();
  await page.mouse.up();
  await expect(second).toBeVisible({ timeout: 8000 });

  await next.tap({ position: { x: 200, y: 300 } });
  await expect(player.getByText('Mango')).toBeVisible();
  await player.getByRole('button', { name: 'Previous story' }).tap();
  await expect(second).toBeVisible();
});
