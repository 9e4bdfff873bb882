import Constants from 'expo-constants';
import { developmentSettings, isDevelopment } from './developmentSettings';
import { SERVER_ORIGIN } from './services/serverOrigin';

/**
 * Every build setting, with its default. `app.config.ts` reads each from the environment, with the
 * prefix TOVU_. Values that suit development only belong in `developmentSettings`.
 */
const defaultSettings = {
  ENV: 'DEVELOPMENT',
  APP_BRAND: 'tovu',
  API_URL: '',
  HUBCONFIG_URL: '',
  TOGGLE_PROXY_URL: '',
  PLACES_URL: 'https://places.googleapis.com',
  GEOCODING_URL: 'https://maps.googleapis.com',
  PLACES_API_KEY: '',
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

type BuildSettings = typeof defaultSettings;

const givenSettings: Partial<BuildSettings> = Constants.expoConfig?.extra?.buildSettings ?? {};

export const buildSettings: BuildSettings = {
  ...defaultSettings,
  ...(isDevelopment(givenSettings) && developmentSettings(SERVER_ORIGIN)),
  ...givenSettings,
};
