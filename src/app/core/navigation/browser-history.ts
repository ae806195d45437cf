import { PathLocationStrategy } from '@angular/common';
import type { LocationChangeListener } from '@angular/common';
import { Injectable, Injector, inject } from '@angular/core';
import { within } from '../text/within';
import { CentralModalService } from '../ui/central-modal.service';
import { ModalService } from '../ui/modal.service';

/** An entry that lies below is there: this is only for a browser that keeps silent. */
const STEP_LIMIT_MS = 500;

interface EntryState {
  historyPlace?: number;
}

/** Knows which pages lie below this one in the browser's history, and can step back to them unseen. */
@Injectable({ providedIn: 'root' })
export class BrowserHistory extends PathLocationStrategy {
  private readonly injector = inject(Injector);

  private place = (super.getState() as EntryState | null)?.historyPlace ?? 0;
  /** By place. What an earlier run of the app left below isn't known. */
  private readonly paths: string[] = [];
  private step?: Promise<unknown>;
  private arrive?: () => void;

  /**
   * Uses up the browser's entries above the nearest one of the page, and leaves it to the caller to
   * open the page itself. Nothing to wait for when there is none.
   */
  returnTo(url: string): Promise<unknown> | undefined {
    if (this.step) return this.step.then(() => this.returnTo(url));
    const steps = this.place - this.paths.lastIndexOf(pathOf(url), this.place);
    return steps > 0 && steps <= this.place ? this.stepUnseen(-steps) : undefined;
  }

  override getState(): unknown {
    return withoutPlace(super.getState());
  }

  override pushState(state: unknown, title: string, url: string, query: string): void {
    this.place++;
    this.paths.length = this.place;
    this.paths[this.place] = pathOf(url);
    super.pushState(this.placed(state), title, url, query);
  }

  override replaceState(state: unknown, title: string, url: string, query: string): void {
    this.paths[this.place] = pathOf(url);
    super.replaceState(this.placed(state), title, url, query);
  }

  override onPopState(listener: LocationChangeListener): void {
    super.onPopState((event) => {
      if (event.type !== 'popstate') return listener(event);
      const from = this.place;
      this.place = (event.state as EntryState | null)?.historyPlace ?? from + 1;
      const { arrive } = this;
      this.arrive = undefined;
      if (arrive && this.place === from) return arrive();
      const cover = !arrive && this.place < from && this.cover();
      if (cover) return void this.stepUnseen(from - this.place).then(() => cover.closeModal());
      const state = withoutPlace(event.state) as object | null;
      // Ionic takes an older number for a step back, and drops the page that is left.
      const isForward = this.place > from;
      listener({ type: event.type, state: isForward ? { ...state, navigationId: 0 } : state });
    });
  }

  /** What lies over the page: as with a phone's button, the first step back is for that. */
  private cover(): Pick<ModalService, 'closeModal'> | undefined {
    // They need the analytics, which need the router, which needs this.
    const layers = [this.injector.get(CentralModalService), this.injector.get(ModalService)];
    return layers.find((layer) => layer.isModalOpened());
  }

  private stepUnseen(steps: number): Promise<unknown> {
    this.place += steps;
    const arrival = new Promise<void>((resolve) => (this.arrive = resolve));
    this.step = within(STEP_LIMIT_MS, arrival).then(() => (this.step = undefined));
    this.historyGo(steps);
    return this.step;
  }

  private placed(state: unknown): object {
    return { ...(state as object | null), historyPlace: this.place };
  }
}

function withoutPlace(state: unknown): unknown {
  if (!state) return state;
  const own: EntryState = { ...state };
  delete own.historyPlace;
  return own;
}

function pathOf(url: string): string {
  return `/${url.replace(/[?#].*/, '').replace(/^\/+/, '')}`;
}
