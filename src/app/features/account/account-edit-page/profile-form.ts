/*
 * Defines the profile form and checks its name and email, giving a message or an empty string.
 */
import { isValidEmail, isValidName } from '../../../core/text/validation';

export interface ProfileForm {
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
}

const BLANK = "This can't be blank";

export function nameError({ firstName, lastName }: ProfileForm): string {
  if (!firstName) return BLANK;
  // The trim drops the space left by a missing last name: 'Asha' and '' give 'Asha'.
  return isValidName(`${firstName} ${lastName}`.trim()) ? '' : 'Invalid name';
}

export function emailError({ email }: ProfileForm): string {
  const trimmed = email.trim();
  // Spaces alone count as blank here, unlike in nameError.
  if (!trimmed) return BLANK;
  return isValidEmail(trimmed) ? '' : 'Invalid email';
}
