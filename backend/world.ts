/*
 * Holds what the backend remembers while it runs: catalogue, watch, uploaded files and customer
 * accounts, all in memory. An account is made by `open` for a phone number; `signIn` then gives it
 * a token, and `accountOf` finds it again from the header of a later request. Lookups go through
 * one private scan of the set, so an account taken out by `forget` or `reset` is no longer found
 * by phone, token or referral code.
 */
import { randomBytes } from 'node:crypto';
import type { Catalogue } from './catalogue/products.ts';
import { createCatalogue } from './catalogue/stock.ts';
import { Watch } from './watch.ts';

export interface Customer {
  id: number;
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
  isWhatsAppOptIn: boolean;
  referralInfo: {
    isReferrerEligible: boolean;
    claimedReferrals: number;
    totalAllowedReferrals: number;
  };
  walletBalance: number;
  deliveryCount: number;
  address: {
    hasAddress: boolean;
    skipAddressLocation: { lat: number; lng: number } | null;
    enableInitialLatLngCollection: boolean;
    city: { id: number; name: string; cityId: number };
    [field: string]: unknown;
  };
}

/**
 * One phone number and what every feature needs of it. What only one needs, that feature declares
 * itself with `customerState`.
 */
export interface Account {
  customer: Customer;
  referralCode: string;
  code?: string;
  tokens: Set<string>;
  hasSignedIn: boolean;
}

export class World {
  catalogue: Catalogue = createCatalogue();
  watch = new Watch();
  /** Files that were put into the storage, by path; undefined until the upload arrives. */
  files = new Map<string, Buffer | undefined>();
  #accounts = new Set<Account>();
  /**
   * Not set back by `reset`, so an id is not given out twice while this object lives.
   */
  #nextId = 700001;

  reset(): void {
    this.catalogue = createCatalogue();
    this.watch.clear();
    this.files.clear();
    this.#accounts.clear();
  }

  find(phone: string): Account | undefined {
    return this.#find((account) => account.customer.mobileNumber === phone);
  }

  /**
   * Gives the same account for a phone number until it is forgotten, so callers may open one
   * without looking first.
   */
  open(phone: string): Account {
    const known = this.find(phone);
    if (known) return known;
    const account = newAccount(this.#nextId++, phone);
    this.#accounts.add(account);
    return account;
  }

  forget(phone: string): void {
    const account = this.find(phone);
    if (account) this.#accounts.delete(account);
  }

  /**
   * Uses up `code`, and adds to the earlier tokens instead of replacing them, so other signed-in
   * devices stay signed in.
   */
  signIn(account: Account): string {
    const token = randomBytes(20).toString('hex');
    account.tokens.add(token);
    account.hasSignedIn = true;
    delete account.code;
    return token;
  }

  /**
   * Expects "Token" and the token with one space between; no header or another scheme gives
   * undefined.
   */
  accountOf(authorization: string | undefined): Account | undefined {
    const [scheme, token] = authorization?.split(' ') ?? [];
    if (scheme !== 'Token' || !token) return undefined;
    return this.#find((account) => account.tokens.has(token));
  }

  /**
   * " hi0001 " finds HI0001, the code of customer 700001. A missing code becomes undefined, which
   * equals no account's code.
   */
  findByCode(code: string | null | undefined): Account | undefined {
    const wanted = code?.trim().toUpperCase();
    return this.#find((account) => account.referralCode === wanted);
  }

  #find(matches: (account: Account) => boolean): Account | undefined {
    return [...this.#accounts].find(matches);
  }
}

function newAccount(id: number, phone: string): Account {
  return {
    customer: {
      id,
      firstName: '',
      lastName: '',
      email: '',
      mobileNumber: phone,
      isWhatsAppOptIn: true,
      referralInfo: { isReferrerEligible: true, claimedReferrals: 0, totalAllowedReferrals: 5 },
      walletBalance: 500,
      deliveryCount: 0,
      address: {
        hasAddress: false,
        skipAddressLocation: null,
        enableInitialLatLngCollection: false,
        city: { id: 6, name: 'Bengaluru', cityId: 6 },
      },
    },
    // Six characters: what the app's field takes.
    referralCode: `HI${String(id).slice(-4)}`,
    tokens: new Set(),
    hasSignedIn: false,
  };
}
