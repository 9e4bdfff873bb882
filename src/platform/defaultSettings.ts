// The build's configuration loads this file in Node, so it imports nothing.

/**
 * Every setting of a build, with its default. Each comes from the variable of its name, with the
 * prefix TOVU_, and is compiled into the script bundle. Whoever has the app can read them all.
 */
export const defaultSettings = {
  /** "DEVELOPMENT", "BETA" or "PRODUCTION". */
  ENV: 'PRODUCTION',
  /** Where a phone reaches the development server. */
  SERVER_ORIGIN: '',
  APP_BRAND: 'tovu',
  API_URL: '',
  HUBCONFIG_URL: '',
  TOGGLE_PROXY_URL: '',
  PLACES_URL: 'https://places.googleapis.com',
  GEOCODING_URL: 'https://maps.googleapis.com',
  PLACES_API_KEY: '',
  /** The SHA-1 fingerprint of the certificate that signs the Android app, as the store shows it. */
  ANDROID_CERTIFICATE: '',
  LANGUAGE_CODE: 'pt',
  SPLASH_URL: '',
  APP_SCHEME: 'tovu',
  APP_DEBUG: '',
  POWER_USER: '',
  MERCHANT_NAME: 'Tovu',
  PLUS_LEARN_MORE_URL: '',
  CLICK_TO_PAY_WEB_VIEW: '',
  VISA_CTP_URL: '',
  MASTERCARD_CTP_URL: '',
  ADYEN_PUBLIC_KEY: '',
  /** Where the key is fetched while `ADYEN_PUBLIC_KEY` is empty. */
  ADYEN_PUBLIC_KEY_URL: '',
  ADYEN_CLIENT_KEY: '',
  /** Separated by commas: one for each country. */
  APPLE_PAY_MERCHANT_IDS: '',
  APPSFLYER_KEY: '',
  APPSFLYER_IOS_APP_ID: '',
  APPSFLYER_DEEPLINK_HOST: '',
  APPSFLYER_SHARED_LINK: '',
  MIXPANEL_TOKEN: '',
  BRAZE_API_KEY_ANDROID: '',
  BRAZE_API_KEY_IOS: '',
  BRAZE_ENDPOINT: '',
  DATADOG_TOKEN: '',
  DATADOG_APPLICATION_ID: '',
  KUSTOMER_API_KEY: '',
  KUSTOMER_BRAND_ID: '',
  UNLEASH_CLIENT_API_KEY: '',
  SIGNIFYD_ORG_ID: '',
  SIGNIFYD_FPS_SERVER: '',
  FIREBASE_AUTH_VERIFICATION_DISABLED: '',
  CODEPUSH_DEPLOYMENT_KEY_ANDROID: '',
  CODEPUSH_DEPLOYMENT_KEY_IOS: '',
};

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
