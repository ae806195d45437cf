import { PathLocationStrategy } from '@angular/common';
import type { LocationChangeListener } from '@angular/common';
import { Injectable } from '@angular/core';
import { within } from '../text/within';

/** An entry that lies below is there: this is only for a browser that keeps silent. */
const STEP_BACK_LIMIT_MS = 500;

interface EntryState {
  historyPlace?: number;
}

/** Knows which pages lie below this one in the browser's history, and can step back to them unseen. */
@Injectable({ providedIn: 'root' })
export class BrowserHistory extends PathLocationStrategy {
  private place = (super.getState() as EntryState | null)?.historyPlace ?? 0;
  /** By place. What an earlier run of the app left below isn't known. */
  private readonly paths: string[] = [];
  private stepBack?: Promise<unknown>;
  private arrive?: () => void;

  /**
   * Uses up the browser's entries above the nearest one of the page, and leaves it to the caller to
   * open the page itself. Nothing to wait for when there is none.
   */
  returnTo(url: string): Promise<unknown> | undefined {
    const steps = this.place - this.paths.lastIndexOf(pathOf(url), this.place);
    if (steps > 0 && steps <= this.place) {
      this.place -= steps;
      const arrival = new Promise<void>((resolve) => (this.arrive = resolve));
      this.stepBack = within(STEP_BACK_LIMIT_MS, arrival).then(() => (this.stepBack = undefined));
      this.historyGo(-steps);
    }
    return this.stepBack;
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
      const state = withoutPlace(event.state) as object | null;
      // The kit takes an older number for a step back, and drops the page that is left.
      const isForward = this.place > from;
      listener({ type: event.type, state: isForward ? { ...state, navigationId: 0 } : state });
    });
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
