const readableTexts: Record<string, string> = {
  phone: 'Mobile',
  sms: 'Mobile',
  'google.com': 'Google',
  'google-oauth2': 'Google',
  'facebook.com': 'Facebook',
  facebook: 'Facebook',
  'apple.com': 'Apple',
  apple: 'Apple',
};

/** The word that analytics show for a sign-in provider. */
export function formatLoginTypeToReadableText(loginType: string | undefined): string | undefined {
  return loginType && readableTexts[loginType];
}
