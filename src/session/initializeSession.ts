import { configureChatService, getChatServiceLanguage } from '@/analytics/chatService';
import { initializeCartSession } from '@/cart/cartActions';
import { setHiddenCampaigns } from '@/catalog/editorials/editorialsSlice';
import { withTimeout } from '@/lib/withTimeout';
import { uuid } from '@/platform/device/uuid';
import { createAppAsyncThunk } from '@/state/access';
import {
  selectAddressCoordinates,
  selectApiUrl,
  selectHasCoordinates,
  selectHubId,
} from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn, selectLocaleConfig } from '@/state/session/sessionSelectors';
import { setInstallationIdentifier, setSessionId } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { CONFIG } from './ConfigurationService';
import { fetchCountriesList, setLocaleConfig } from './localeActions';
import { reportGuest } from './reportGuest';

const DEFAULT_LOCALE = { languageCode: 'pt', locale: 'pt-BR' };

/** The same for the life of the installation. */
export async function getInstallationIdentifier(): Promise<string> {
  const stored = await AppStorage.getInstallationIdentifier();
  if (stored) return stored;
  const created = uuid();
  await AppStorage.setInstallationIdentifier(created);
  return created;
}

/** Sets up the identifiers, locale and settings, then restores the cart. */
export const initializeSessionState = createAppAsyncThunk(
  'session/initializeSessionState',
  async (_: void, { dispatch, getState }) => {
    const installationIdentifier = await getInstallationIdentifier();
    const hiddenCampaigns = await AppStorage.getHiddenCampaignsVarFromStorage();
    const sessionId = uuid();
    const current = selectLocaleConfig(getState());
    const hasLocale = Boolean(current.locale && current.languageCode);
    const localeConfig = hasLocale
      ? current
      : ((await AppStorage.getLocaleConfig()) ?? DEFAULT_LOCALE);

    dispatch(setInstallationIdentifier(installationIdentifier));
    dispatch(setHiddenCampaigns(hiddenCampaigns));
    dispatch(setSessionId(sessionId));
    if (!hasLocale) {
      void dispatch(setLocaleConfig(localeConfig));
      void dispatch(fetchCountriesList());
    }
    void configureChatService({ language: getChatServiceLanguage(localeConfig.languageCode) });
    if (!selectIsLoggedIn(getState())) reportGuest(sessionId);

    const userId = selectUserId(getState());
    const hubId = selectHubId(getState());
    const coordinates = selectHasCoordinates(getState())
      ? selectAddressCoordinates(getState())
      : undefined;
    try {
      // The cart does not wait for a slow response.
      await withTimeout(CONFIG.setup(userId, hubId, coordinates));
      LOG.info(
        ` -- [App Session Init] Success. userId:${userId} isLoggedIn:${selectIsLoggedIn(getState())} apiUrl:${selectApiUrl(getState())} hub:${hubId} --`,
      );
    } finally {
      void dispatch(initializeCartSession());
    }
  },
);
