import { defineMessages } from 'react-intl';
import type { FormErrors } from '@/lib/formErrors';
import { isValidBirthDate } from '@/lib/validators/dates';
import { isEmailValid } from '@/lib/validators/email';
import { authMessages } from '../messages';

const { required, invalidBirthdate } = authMessages;

const { invalidEmail } = defineMessages({
  invalidEmail: {
    defaultMessage: 'Invalid email address. Please try again with a different one.',
  },
});

export interface PersonalDetails {
  firstName: string;
  lastName: string;
  email: string;
  /** As DD/MM/YYYY. */
  birthdate: string;
}

/** Of texts that are already trimmed. */
export function signUpErrors(
  { firstName, lastName, email, birthdate }: PersonalDetails,
  asksBirthdate: boolean,
): FormErrors<keyof PersonalDetails> {
  const emailError = email === '' ? required : invalidEmail;
  return {
    firstName: firstName === '' ? required : undefined,
    lastName: lastName === '' ? required : undefined,
    email: isEmailValid(email) ? undefined : emailError,
    birthdate: !asksBirthdate || isValidBirthDate(birthdate) ? undefined : invalidBirthdate,
  };
}
