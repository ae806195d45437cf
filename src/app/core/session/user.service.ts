import { Injectable, Injector, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { DbService } from '../storage/db.service';
import type { Customer, LatLng } from './customer.records';
import { SessionStore } from './session-store';

/** Who is using the app. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly injector = inject(Injector);
  private readonly dbService = inject(DbService);

  /** Announces an updated customer to the analytics services. */
  readonly getUpdatedUser$ = new Subject<Customer>();

  private user: Partial<Customer> = {};
  private isAnonymousUser = true;
  private skipAuthGuardCheck = false;

  setUser(customer: Customer): void {
    this.user = customer;
  }

  /** Empty until the first configuration has come. */
  getUser(): Partial<Customer> {
    return this.user;
  }

  getUserInitialLatlong(): LatLng | null | undefined {
    return this.user.address?.skipAddressLocation;
  }

  getUserHaveAddress(): boolean | undefined {
    return this.user.address?.hasAddress;
  }

  setIsAnonymousUser(isAnonymous: boolean): void {
    this.isAnonymousUser = isAnonymous;
  }

  /** True until a session token is known. */
  getIsAnonymousUser(): boolean {
    return this.isAnonymousUser;
  }

  setSkipAuthGuardCheck(skip: boolean): void {
    this.skipAuthGuardCheck = skip;
  }

  /** Whether the customer chose to browse without signing in. */
  getSkipAuthGuardCheck(): boolean {
    return this.skipAuthGuardCheck;
  }

  async loadUserDataFromStorage(): Promise<void> {
    const customer = await this.dbService.getUserData<Customer>();
    // The store needs the API client, which needs this service.
    if (customer) this.injector.get(SessionStore).setUserDataInStore(customer);
  }
}
