import { fetchCountriesFromHubConfig } from '@/api/services/hub';
import { switchRootIntl } from '@/i18n/currentIntl';
import { createAppAsyncThunk } from '@/state/access';
import { LOG } from '@/state/logger';
import type { LocaleConfig } from '@/state/sessionSlice';
import { AppStorage } from '@/state/storage';

/** Switches the texts before the state, so that what redraws finds the new language. */
export const setLocaleConfig = createAppAsyncThunk(
  'session/setLocaleConfig',
  async (localeConfig: LocaleConfig) => {
    await AppStorage.setLocaleConfig(localeConfig);
    switchRootIntl(localeConfig.languageCode);
    LOG.debug(`Locale: ${localeConfig.locale}`);
    return localeConfig;
  },
);

export const fetchCountriesList = createAppAsyncThunk('session/fetchCountriesList', () =>
  fetchCountriesFromHubConfig(),
);
