import { AnalyticsService } from '@/analytics/AnalyticsService';
import { clearChatServiceUser } from '@/analytics/chatService';
import { profileDevice } from '@/checkout/profileDevice';
import { dispatch, getState } from '@/state/access';
import { clearCurrentUserData } from '@/state/authToken';
import { LOG } from '@/state/logger';
import { setIsLoggedIn } from '@/state/sessionSlice';
import { AppStorage } from '@/state/storage';
import { selectUserId } from '@/state/userSelectors';
import { setUserState } from '@/state/userSlice';
import { CONFIG } from './ConfigurationService';

/** Signs the customer out everywhere; cart, hub and delivery address stay. */
export function logOutUser(): void {
  try {
    AnalyticsService.trackLogout();
    void clearChatServiceUser();
    clearCurrentUserData();
    void CONFIG.clearUser();
    LOG.info(`User logged out with the user_id: ${selectUserId(getState())}`);
    dispatch(setUserState());
    dispatch(setIsLoggedIn(false));
    profileDevice(true);
    void AppStorage.clearClickToPayEmail();
    AnalyticsService.trackSignOut({ Status: 'Success' });
  } catch {
    AnalyticsService.trackSignOut({ Status: 'Fail' });
  }
}
