import { defineMessages } from 'react-intl';

/** Texts that several sign-in screens show. */
export const authMessages = defineMessages({
  incorrectNumber: { id: 'KY619w', defaultMessage: 'Incorrect phone number. Please try again' },
  requestFailed: { id: 'olDixz', defaultMessage: 'Something went wrong. Please try again later' },
  completeProfile: { id: '8OaGqC', defaultMessage: 'Complete Profile' },
  required: { id: 'ExkNAJ', defaultMessage: 'This field is required' },
  firstName: { id: '7uSu/1', defaultMessage: 'First Name' },
  lastName: { id: 'Sd+rTl', defaultMessage: 'Last Name' },
  email: { id: 'jlpRHA', defaultMessage: 'Email' },
  birthdate: { id: 'N47TY0', defaultMessage: 'Birth date' },
  dateFormat: { id: 'A8uOUY', defaultMessage: 'DD/MM/YYYY' },
  invalidBirthdate: { id: 'rKZ4aO', defaultMessage: 'Invalid birth date' },
});
