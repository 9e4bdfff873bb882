import Constants from 'expo-constants';
import { SERVER_ORIGIN } from './services/serverOrigin';

/**
 * What a build is told from outside. `app.config.ts` takes each key from the environment, where it
 * is written with the prefix TOVU_; what is not set there has the value below, which needs no
 * account anywhere.
 */
const developmentSettings = {
  ENV: 'DEVELOPMENT',
  APP_BRAND: 'tovu',
  API_URL: `${SERVER_ORIGIN}/graphql`,
  HUBCONFIG_URL: `${SERVER_ORIGIN}/hub-config/graphql`,
  TOGGLE_PROXY_URL: `${SERVER_ORIGIN}/api/frontend`,
  LANGUAGE_CODE: 'pt',
  SPLASH_URL: '',
  APP_SCHEME: 'tovu',
  APP_DEBUG: '',
  POWER_USER: 'true',
  MERCHANT_NAME: 'Tovu',
  COMPLAINTS_BOOK_URL: `${SERVER_ORIGIN}/pages/complaints`,
  CLICK_TO_PAY_WEB_VIEW: `${SERVER_ORIGIN}/pages/click-to-pay`,
  VISA_CTP_URL: '',
  MASTERCARD_CTP_URL: '',
  ADYEN_PUBLIC_KEY: '',
  APPSFLYER_KEY: '',
  APPSFLYER_IOS_APP_ID: '',
  APPSFLYER_DEEPLINK_HOST: 'tovu.onelink.test',
  APPSFLYER_SHARED_LINK: 'https://tovu.onelink.test/share',
  MIXPANEL_TOKEN: '',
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

export type BuildSettings = typeof developmentSettings;

export const buildSettings: BuildSettings = {
  ...developmentSettings,
  ...(Constants.expoConfig?.extra?.buildSettings as Partial<BuildSettings> | undefined),
};
