import { defineMessages } from 'react-intl';

/** Texts that several account screens show. */
export const accountMessages = defineMessages({
  surveyTitle: { id: 'UiFy2T', defaultMessage: 'My Way Tovu' },
  whatsThis: { id: 'YOqiEM', defaultMessage: "What's this?" },
  gotIt: { id: 'X4xMjZ', defaultMessage: 'Got it' },
  inviteFriends: { id: '2uzEDH', defaultMessage: 'Invite your friends!' },
  share: { id: 'SQ9S0O', defaultMessage: 'Share' },
  sharingOptions: { id: 'qCGZhU', defaultMessage: 'Sharing Options' },
  signOut: { id: 'whWCvj', defaultMessage: 'Sign Out' },
});
