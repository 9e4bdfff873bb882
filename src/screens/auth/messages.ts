import { defineMessages } from 'react-intl';
import { VerificationErrorCodes } from './signIn/verificationErrorCodes';

/** Texts that several sign-in screens show. */
export const authMessages = defineMessages({
  incorrectNumber: { defaultMessage: 'Incorrect phone number. Please try again' },
  requestFailed: { defaultMessage: 'Something went wrong. Please try again later' },
  tooManyCodes: { defaultMessage: 'Too many codes requested. Please try again later' },
  completeProfile: { defaultMessage: 'Complete Profile' },
  required: { defaultMessage: 'This field is required' },
  firstName: { defaultMessage: 'First Name' },
  lastName: { defaultMessage: 'Last Name' },
  email: { defaultMessage: 'Email' },
  birthdate: { defaultMessage: 'Birth date' },
  dateFormat: { defaultMessage: 'DD/MM/YYYY' },
  invalidBirthdate: { defaultMessage: 'Invalid birth date' },
});

/** The text for a code that could not be sent to a valid number. */
export const codeRequestError = (errorCode?: string) =>
  errorCode === VerificationErrorCodes.MANY_ATTEMPTS_FIREBASE
    ? authMessages.tooManyCodes
    : authMessages.requestFailed;
