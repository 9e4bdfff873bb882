import { defineMessages } from 'react-intl';
import { VerificationErrorCodes } from './signIn/verificationErrorCodes';

/** Texts that several sign-in screens show. */
export const authMessages = defineMessages({
  incorrectNumber: { id: 'KY619w', defaultMessage: 'Incorrect phone number. Please try again' },
  requestFailed: { id: 'olDixz', defaultMessage: 'Something went wrong. Please try again later' },
  tooManyCodes: { defaultMessage: 'Too many codes requested. Please try again later' },
  completeProfile: { id: '8OaGqC', defaultMessage: 'Complete Profile' },
  required: { id: 'ExkNAJ', defaultMessage: 'This field is required' },
  firstName: { id: '7uSu/1', defaultMessage: 'First Name' },
  lastName: { id: 'Sd+rTl', defaultMessage: 'Last Name' },
  email: { id: 'jlpRHA', defaultMessage: 'Email' },
  birthdate: { id: 'N47TY0', defaultMessage: 'Birth date' },
  dateFormat: { id: 'A8uOUY', defaultMessage: 'DD/MM/YYYY' },
  invalidBirthdate: { id: 'rKZ4aO', defaultMessage: 'Invalid birth date' },
});

/** The text for a code that could not be sent to a valid number. */
export const codeRequestError = (errorCode?: string) =>
  errorCode === VerificationErrorCodes.MANY_ATTEMPTS_FIREBASE
    ? authMessages.tooManyCodes
    : authMessages.requestFailed;
