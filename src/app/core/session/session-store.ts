import type { Customer } from './customer.records';
import type { LoginResponse } from './login.records';

/** What the session needs of the state store; the application's composition provides it. */
export abstract class SessionStore {
  abstract logout(): void;
  abstract setUserDataInStore(customer: Customer): void;
  /** The customer, or false when there is none to be had; never rejects. */
  abstract fetchMandatoryConfig(
    fromVerifyOtp?: boolean,
    verifyOtpResponse?: LoginResponse,
  ): Promise<Customer | false>;
}
