/** What the screens of other areas use of the sign-in. */
export { authMessages } from './messages';
export { formatNational } from './number/phoneNumbers';
export { AccountInput } from './profile/AccountInput';
export {
  PrivacyPolicyQuickLinkContainer,
  TermsOfServiceQuickLinkContainer,
} from './profile/legalLinks';
export { SimpleUserHeader } from './profile/SimpleUserHeader';
export { MobileVerificationRequestModal } from './verification/MobileVerificationRequestModal';
