/*
 * Signs customers in by a one-time code and lets them read and change their profile or ask to
 * leave. The password request puts a code on the account, login compares it and gives a key, and
 * the endpoints registered with `api.on` then get the account that belongs to the caller's token.
 * Changes to a profile are checked as a whole before anything is written.
 */
import { randomInt } from 'node:crypto';
import { shown } from './address.ts';
import type { Api } from './api.ts';
import { Bare, Refusal, refused } from './envelope.ts';
import { invite } from './referral.ts';
import { customerState } from './state.ts';
import type { Customer } from './world.ts';

/**
 * The members that a customer may change. The schema of the PUT names the same five, which keeps
 * others, such as the wallet balance, out of `Object.assign`.
 */
type Profile = Partial<
  Pick<Customer, 'firstName' | 'lastName' | 'email' | 'mobileNumber' | 'isWhatsAppOptIn'>
>;

const leavingOf = customerState('leaving', () => ({ isDeletionRequested: false }));

/**
 * Exactly ten digits: a country code, a blank or an empty text fails.
 */
const isPhone = (text: string): boolean => /^\d{10}$/.test(text);

export function accounts(api: Api): void {
  const { world, tell } = api;
  api.onOpen<{ phone_number: string }>(
    'POST accounts/v1/password',
    ({ body: { phone_number: phone } }) => {
      if (!isPhone(phone)) {
        throw new Refusal('failure', { phone_number: ['Enter a ten-digit mobile number.'] });
      }
      // The app sends the code as a number, which would lose a zero at the start.
      const code = String(randomInt(100_000, 1_000_000));
      // Kept as text on the account, where login looks for it; asking again for the same number
      // overwrites it.
      world.open(phone).code = code;
      tell(`Sign-in code for ${phone}: ${code}`);
      return null;
    },
    {
      type: 'object',
      required: ['phone_number'],
      properties: { phone_number: { type: 'string' } },
    },
  );

  api.onOpen<{ username: string; otp: unknown; referral_code?: string | null }>(
    'POST accounts/v1/login',
    ({ body }) => {
      const account = world.find(body.username);
      // An account without a pending code is refused before the comparison. `String` makes 123456
      // and '123456' equal, which is why the schema leaves the type of `otp` open.
      if (!account?.code || String(body.otp) !== account.code) {
        return new Bare(refused('failure', { otp: ['Please enter the correct OTP.'] }));
      }
      // Read before `world.signIn`, because the answer speaks of the time before this sign-in.
      // `invite` is reached only for a new customer, since `&&` stops earlier for the others.
      const isNew = !account.hasSignedIn;
      return new Bare({
        key: world.signIn(account),
        user_type: isNew ? 'new' : 'existing',
        customer_id: account.customer.id,
        referralInfo: { isReferralValid: isNew && invite(world, account, body.referral_code) },
      });
    },
    {
      type: 'object',
      required: ['username'],
      properties: { username: { type: 'string' }, referral_code: { type: ['string', 'null'] } },
    },
  );

  // Passing the origin is what asks `profileOf` for the address; query values are text, so just
  // `address=true` counts.
  api.on('GET accounts/v1/profile', ({ account: { customer }, query, origin }) => ({
    customer: profileOf(customer, query['address'] === 'true' ? origin : undefined),
  }));

  api.on<Profile>(
    'PUT accounts/v1/profile',
    ({ account: { customer }, body, origin }) => {
      // Keyboards put a blank after a word that they complete.
      if (body.email) body.email = body.email.trim();
      // The customer's own number, sent back unchanged, is not a conflict: the owner found is then
      // the same customer object.
      const faults = faultsOf(body, (phone) => {
        const owner = world.find(phone);
        return owner !== undefined && owner.customer !== customer;
      });
      if (Object.keys(faults).length > 0) throw new Refusal('failure', faults);

      // Must come before the assignment, which fills `firstName` and would make this false each
      // time. From '' to 'Asha' it is true, from 'Asha' to 'Ravi' false.
      const isInitialNameUpdate = !customer.firstName && Boolean(body.firstName);
      Object.assign(customer, body);
      return { customer: profileOf(customer, origin), isInitialNameUpdate };
    },
    {
      type: 'object',
      additionalProperties: false,
      properties: {
        firstName: { type: 'string' },
        lastName: { type: 'string' },
        email: { type: 'string' },
        mobileNumber: { type: 'string' },
        isWhatsAppOptIn: { type: 'boolean' },
      },
    },
  );

  api.on<{ email: string }>(
    'POST accounts/v1/delete-account',
    ({ account, body }) => {
      // The refund summary goes to this address.
      if (body.email !== account.customer.email) {
        throw new Refusal('This is not the email of the account.');
      }
      // Records the wish; the account itself stays as it is here.
      leavingOf(account).isDeletionRequested = true;
      return null;
    },
    { type: 'object', required: ['email'], properties: { email: { type: 'string' } } },
  );

  api.on('POST accounts/v1/customer-app-attributes', () => null);

  api.on<{ text: string }>(
    'POST accounts/v1/request',
    ({ account, body }) => ({
      id: randomInt(100_000, 1_000_000),
      customer: account.customer.id,
      text: body.text,
      type: 'Product',
    }),
    { type: 'object', required: ['text'], properties: { text: { type: 'string', minLength: 1 } } },
  );
}

/** Unlike the configuration, the profile names an address only when one was saved. */
function profileOf(customer: Customer, origin?: string): object {
  const { address, ...profile } = customer;
  // After a "skip", `hasAddress` is false but `type` is set, so the place of someone who looks
  // around is shown too.
  const isShown = origin && (address.hasAddress || address['type']);
  return isShown ? { ...profile, address: shown(customer, origin) } : profile;
}

/**
 * An empty record means that the profile is good. Members that were not sent give no fault, so a
 * partial update passes.
 */
function faultsOf(profile: Profile, isTaken: (phone: string) => boolean): Record<string, string[]> {
  const { firstName, email, mobileNumber } = profile;
  const faults: Record<string, string[]> = {};
  if (firstName?.trim() === '') faults['firstName'] = ['This field may not be blank.'];
  if (email && !/^\S+@\S+\.\S+$/.test(email)) faults['email'] = ['Enter a valid email address.'];
  // An empty number fails here, unlike an empty email. `isTaken` is asked only about a well-formed
  // number.
  if (mobileNumber !== undefined && !isPhone(mobileNumber)) {
    faults['mobileNumber'] = ['Enter a ten-digit mobile number.'];
  } else if (mobileNumber && isTaken(mobileNumber)) {
    faults['mobileNumber'] = ['This number belongs to another account.'];
  }
  return faults;
}
