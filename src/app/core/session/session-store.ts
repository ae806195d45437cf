import type { Customer } from './customer.records';

/** What the session needs of the state store; the application's composition provides it. */
export abstract class SessionStore {
  abstract logout(): void;
  abstract setUserDataInStore(customer: Customer): void;
}
