import type { Account } from './world.ts';

interface Piece {
  of: (account: Account) => object;
  schema: object;
}

/** Every declared piece by its name, for the control road. */
export const pieces = new Map<string, Piece>();

/**
 * Declares what one feature remembers of each customer: made when first asked for, forgotten with
 * the customer, shown and changed by the control road under its name. `schema` checks such changes.
 */
export function customerState<T extends object>(
  name: string,
  create: (account: Account) => T,
  schema: object = { type: 'object' },
): (account: Account) => T {
  const states = new WeakMap<Account, T>();
  const of = (account: Account): T => {
    const state = states.get(account) ?? create(account);
    states.set(account, state);
    return state;
  };
  pieces.set(name, { of, schema });
  return of;
}
