/*
 * Draws the two large mastheads from made-up widget data. For the first it checks which items
 * become stories, for the second what the banner shows and where its button leads. Both go through
 * the same draw function, which waits until the component is stable, so the checks see the
 * finished view.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { beforeEach, expect, test, vi } from 'vitest';
import { RouterService } from '../../../core/navigation/router.service';
import { Stories } from '../../../shared/stories/stories';
import { fakeIntersections } from '../../../../testing/intersections';
import type { Widget } from '../widget.records';
import { Masthead } from './masthead';
import { MastheadV2 } from './masthead-v2';

const navigateToTarget = vi.fn();

beforeEach(() => {
  vi.stubGlobal('matchMedia', () => ({ matches: false }));
  fakeIntersections();
  TestBed.configureTestingModule({
    providers: [
      { provide: RouterService, useValue: { getCurrentUrl: () => '/', navigateToTarget } },
    ],
  });
});

async function draw(component: typeof Masthead | typeof MastheadV2, widgetData: object) {
  const fixture = TestBed.createComponent<Masthead | MastheadV2>(component);
  // The cast lets a test pass only the fields it is about, even items that lack their data.
  const widget = { widgetId: 7, widgetType: 'header', rank: 1, widgetData } as Widget;
  fixture.componentRef.setInput('widget', widget);
  await fixture.whenStable();
  return fixture;
}

// The second item has no media and the third no data at all, so both drop out. The others keep
// their places in the server's list as ids, 0 and 3, not 0 and 1.
test('makes a story of every item with media, by its place', async () => {
  const fixture = await draw(Masthead, {
    header: 'By 7 AM',
    items: [
      { itemData: { url: 'a.jpg', title: 'A' } },
      { itemData: { title: 'Words alone' } },
      {},
      { itemData: { videoUrl: 'd.mp4' } },
    ],
  });
  const player = fixture.debugElement.query(By.directive(Stories)).componentInstance as Stories;
  // Compares only the fields named here, but the number of stories must match too.
  expect(player.stories()).toMatchObject([
    { id: 0, type: 'image', url: 'a.jpg', title: 'A' },
    { id: 3, type: 'rich', secondaryUrl: 'd.mp4' },
  ]);
  expect((fixture.nativeElement as HTMLElement).textContent).toContain('By 7 AM');
});

// Without data there is neither picture nor button. With it, the click must hand on the target
// just as it came, label included.
test('the banner shows what the server sent, and its button leads there', async () => {
  const bare = (await draw(MastheadV2, {})).nativeElement as HTMLElement;
  expect(bare.querySelector('vexa-image, button')).toBeNull();

  const target = { type: 'collection', label: 'Fill a bag' };
  const fixture = await draw(MastheadV2, { url: 'a.jpg', title: 'Greens', ctaInfo: { target } });
  const banner = fixture.nativeElement as HTMLElement;
  expect(banner.textContent).toContain('Greens');
  banner.querySelector('button')?.click();
  expect(navigateToTarget).toHaveBeenCalledWith(target);
});
