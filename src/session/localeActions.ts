import { fetchCountriesFromHubConfig } from '@/api/services/hub';
import { switchRootIntl } from '@/i18n/currentIntl';
import { LOG } from '@/state/log/logger';
import { type LocaleConfig, countriesLookup, localeChange } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';

/** Switches `currentIntl` before the state changes, so that the next render uses the new language. */
export const setLocaleConfig = localeChange.implement(async (localeConfig: LocaleConfig) => {
  await AppStorage.setLocaleConfig(localeConfig);
  switchRootIntl(localeConfig.languageCode);
  LOG.debug(`Locale: ${localeConfig.locale}`);
  return localeConfig;
});

export const fetchCountriesList = countriesLookup.implement(() => fetchCountriesFromHubConfig());
