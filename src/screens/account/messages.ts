import { defineMessages } from 'react-intl';

/** Texts that several account screens show. */
export const accountMessages = defineMessages({
  surveyTitle: { defaultMessage: 'My Way Tovu' },
  whatsThis: { defaultMessage: "What's this?" },
  gotIt: { defaultMessage: 'Got it' },
  inviteFriends: { defaultMessage: 'Invite your friends!' },
  share: { defaultMessage: 'Share' },
  sharingOptions: { defaultMessage: 'Sharing Options' },
  signOut: { defaultMessage: 'Sign Out' },
});
