import { defineMessages } from 'react-intl';

/** Texts that several sign-in screens show. */
export const authMessages = defineMessages({
  incorrectNumber: { id: 'KY619w', defaultMessage: 'Incorrect phone number. Please try again' },
  requestFailed: { id: 'olDixz', defaultMessage: 'Something went wrong. Please try again later' },
  completeProfile: { id: '8OaGqC', defaultMessage: 'Complete Profile' },
  required: { id: 'ExkNAJ', defaultMessage: 'This field is required' },
});
