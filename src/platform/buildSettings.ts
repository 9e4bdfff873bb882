import { defaultSettings, developmentSettings } from './defaultSettings';
import { type BuildSettings, givenSettings } from './givenSettings';
import { SERVER_ORIGIN } from './services/serverOrigin';

/** What this build was made with. Only a build for development gets the development values. */
export const buildSettings: BuildSettings = {
  ...defaultSettings,
  ...(givenSettings.ENV === 'DEVELOPMENT' && developmentSettings(SERVER_ORIGIN)),
  ...givenSettings,
};
