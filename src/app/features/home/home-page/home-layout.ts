/*
 * Lays out the home page from its list of widgets and draws it in stages. Two widgets are placed
 * at first, and the whole list once the browser has been idle. Separately, `renderReady` limits
 * how many of the placed widgets may draw their content and grows as they come into view. The
 * first widget's type and data decide how the header looks.
 */
import { Component, computed, effect, inject, input, output, signal } from '@angular/core';
import { ERROR_TEXTS } from '../../../core/api/api-error';
import { HOME_FOOTER_IMAGE } from '../../../core/constants/media-assets';
import { UtilService } from '../../../core/text/util.service';
import { VexaButton } from '../../../shared/button/vexa-button';
import { VexaImage } from '../../../shared/image/vexa-image';
import { VexaNavigationLoader } from '../../../shared/navigation-loader/vexa-navigation-loader';
import { VexaText } from '../../../shared/text/vexa-text';
import { HomeHeader } from '../home-header/home-header';
import { VariantsModal } from '../../product/variants-modal/variants-modal';
import { WidgetType, type Widget } from '../../widgets/widget.records';
import { WidgetsContainer } from '../../widgets/registry/widgets-container';
import { HomeFirstLaunchService } from './home-first-launch.service';
import { HomeScroll } from './home-scroll';
import { HomeSkeleton } from './home-skeleton';

const FIRST_WIDGETS = 3;
const FIRST_SCREEN = 2;
const REST_WITHIN_MS = 500;
const MASTHEADS: readonly string[] = [
  WidgetType.HEADER,
  WidgetType.HEADER_V2,
  WidgetType.MINI_HEADER,
];

@Component({
  selector: 'home-layout',
  imports: [
    HomeHeader,
    HomeScroll,
    HomeSkeleton,
    VariantsModal,
    VexaButton,
    VexaImage,
    VexaNavigationLoader,
    VexaText,
    WidgetsContainer,
  ],
  templateUrl: './home-layout.html',
  styleUrl: './home-layout.css',
})
export class HomeLayout {
  /**
   * Null and undefined become an empty list, so the code below can read the length and the first
   * element without a check.
   */
  readonly widgets = input([], { transform: (list?: Widget[] | null) => list ?? [] });
  readonly loader = input(false);
  readonly retry = output<void>();

  /**
   * Asking uses the answer up, so it is read once here and kept: a second call, even for the same
   * page, would return false.
   */
  protected readonly isFirstLaunch = inject(HomeFirstLaunchService).getIsFirstLaunch();
  protected readonly footerImg = HOME_FOOTER_IMAGE;
  protected readonly errorTexts = ERROR_TEXTS.API_ERROR;

  /**
   * Undefined for an empty list, which is why everything derived from it uses optional access.
   */
  private readonly firstWidget = computed(() => this.widgets()[0]);
  protected readonly isMiniMasthead = computed(
    () => this.firstWidget()?.widgetType === WidgetType.MINI_HEADER,
  );
  protected readonly isMastheadV2 = computed(
    () => this.firstWidget()?.widgetType === WidgetType.HEADER_V2,
  );
  /** The page's header lies on it. */
  protected readonly hasMasthead = computed(() =>
    MASTHEADS.includes(this.firstWidget()?.widgetType ?? ''),
  );
  protected readonly stickyHeaderCallout = computed(() => this.firstWidget()?.widgetData?.header);

  /** How many widgets, from the top, may be drawn: each one that is seen lets the next follow. */
  protected readonly renderReady = signal(FIRST_WIDGETS);

  /** The rest of the page isn't even laid out before the first screen is painted. */
  private readonly isFirstScreenPainted = signal(false);
  /**
   * With six widgets this is the first two, then all six. The flag is never set back, so a list
   * that arrives later is placed whole at once.
   */
  protected readonly placedWidgets = computed(() =>
    this.isFirstScreenPainted() ? this.widgets() : this.widgets().slice(0, FIRST_SCREEN),
  );

  constructor() {
    const utilService = inject(UtilService);
    // An empty list schedules nothing, so the wait begins with the first widgets and not with the
    // skeleton. Later lists schedule it again, which only sets the same flag to true once more.
    effect(() => {
      if (!this.widgets().length) return;
      utilService.executeWhenIdle(() => this.isFirstScreenPainted.set(true), REST_WITHIN_MS);
    });
  }

  /**
   * The index counts from 0, so index + 1 widgets are seen and one more may follow: index 2 gives
   * 4. `Math.max` keeps a widget reported late or out of order from lowering the count.
   */
  protected handleWidgetInView(index: number): void {
    this.renderReady.update((count) => Math.max(count, index + 2));
  }
}
