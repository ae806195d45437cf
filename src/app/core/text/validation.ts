/**
 * Validates e-mail addresses and names, returning either a boolean or a message, where empty text
 * means no error. The e-mail check goes from coarse to fine, so that the message names the faulty
 * part before the full pattern decides.
 */
const DOMAIN = '(?:[a-z0-9-]{1,63}\\.){1,125}[a-z]{2,63}';
const EMAIL = new RegExp(`^[a-z0-9._'%+-]{1,64}@${DOMAIN}$`);
/**
 * Tied to the end but not the start: 'b_c.in' passes here through 'c.in', and the full pattern
 * then rejects it.
 */
const DOMAIN_END = new RegExp(`${DOMAIN}$`);
const LOCAL_PART_START = /^[a-z0-9._'%+-]/;

/**
 * The pattern lists lower-case letters, so the text is lowered first.
 */
export function isValidEmail(text: string): boolean {
  return EMAIL.test(text.toLowerCase());
}

export function isValidName(text: string): boolean {
  return /^[a-z0-9 _,.'-]+$/i.test(text);
}

export function getValidateEmailError(text: string | null | undefined): string {
  if (!text) return "This field can't be blank";
  const [localPart = '', domain, ...others] = text.toLowerCase().split('@');
  if (domain === undefined || others.length) return 'An email address must contain a single @';
  if (!DOMAIN_END.test(domain)) {
    return 'The domain portion of this email address is invalid; the portion after @';
  }
  if (!LOCAL_PART_START.test(localPart)) {
    return 'The username portion of this email address is invalid; the portion before the @';
  }
  return isValidEmail(text) ? '' : 'Please enter a valid email address.';
}

export function getValidateFirstNameError(text: string | null | undefined): string {
  if (!text) return 'We need your good name for Billing information';
  if (text.length < 2 || text.length > 20) return 'Name should be between 2-20 characters';
  return /^[a-z]+$/i.test(text) ? '' : 'Name should contain only alphabets';
}

/**
 * A last name is optional; 20 characters pass and 21 don't.
 */
export function getValidateLastNameError(text: string | null | undefined): string {
  return (text ?? '').length > 20 ? 'Name should be less than 20 characters' : '';
}
