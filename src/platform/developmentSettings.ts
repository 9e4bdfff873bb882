// `app.config.ts` loads this file in Node, so it imports nothing.

/** The values with which a "DEVELOPMENT" build runs against `server/`. No other build gets them. */
export const developmentSettings = (serverOrigin: string) => ({
  API_URL: `${serverOrigin}/graphql`,
  HUBCONFIG_URL: `${serverOrigin}/hub-config/graphql`,
  TOGGLE_PROXY_URL: `${serverOrigin}/api/frontend`,
  PLACES_URL: `${serverOrigin}/maps`,
  GEOCODING_URL: serverOrigin,
  PLUS_LEARN_MORE_URL: `${serverOrigin}/pages/supertovu`,
  CLICK_TO_PAY_WEB_VIEW: `${serverOrigin}/pages/click-to-pay`,
  VISA_CTP_URL: `${serverOrigin}/pages/visa/click-to-pay`,
  MASTERCARD_CTP_URL: `${serverOrigin}/pages/mastercard/click-to-pay`,
  ADYEN_PUBLIC_KEY_URL: `${serverOrigin}/payments/public-key`,
  APPSFLYER_DEEPLINK_HOST: 'tovu.onelink.test',
  APPSFLYER_SHARED_LINK: 'https://tovu.onelink.test/share',
  POWER_USER: 'true',
});

type GivenSettings = Partial<Record<string, string>>;

export const isDevelopment = ({ ENV = 'DEVELOPMENT' }: GivenSettings) => ENV === 'DEVELOPMENT';

const SERVER_ADDRESSES = ['API_URL', 'HUBCONFIG_URL', 'TOGGLE_PROXY_URL'];

/** The settings that a build cannot do without and was not given. */
export function findMissingSettings(given: GivenSettings): string[] {
  const required = [
    ...(isDevelopment(given) ? [] : SERVER_ADDRESSES),
    // Without it, the phone would run any bundle that the address serves.
    ...(given.UPDATES_URL ? ['UPDATES_CERTIFICATE'] : []),
  ];
  return required.filter((key) => !given[key]);
}
