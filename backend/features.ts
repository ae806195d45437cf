import { about } from './about.ts';
import { accounts } from './accounts.ts';
import { address } from './address.ts';
import type { Api } from './api.ts';
import { cart } from './cart/cart.ts';
import { offers } from './cart/offers.ts';
import { catalogue } from './catalogue/catalogue.ts';
import { cdn } from './cdn/cdn.ts';
import { closeAccount } from './close-account.ts';
import { configuration } from './configuration.ts';
import { maps } from './maps.ts';
import { referral } from './referral.ts';
import { shortLinks } from './short-links.ts';
import { orders } from './orders/orders.ts';
import { payments } from './payments/payments.ts';
import { storage } from './storage.ts';
import { support } from './support/support.ts';
import { telemetry } from './telemetry.ts';
import { wallet } from './wallet.ts';
import { website } from './website.ts';

/** Everything that this backend answers. */
export const features: ((api: Api) => unknown)[] = [
  about,
  accounts,
  address,
  cart,
  catalogue,
  cdn,
  closeAccount,
  configuration,
  maps,
  offers,
  shortLinks,
  orders,
  payments,
  referral,
  storage,
  support,
  telemetry,
  wallet,
  website,
];
