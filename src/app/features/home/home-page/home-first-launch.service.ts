import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class HomeFirstLaunchService {
  private isFirstLaunch = true;

  /** True once: for the home page that the launch screen covers. */
  getIsFirstLaunch(): boolean {
    const isFirstLaunch = this.isFirstLaunch;
    this.isFirstLaunch = false;
    return isFirstLaunch;
  }
}
