import { AnalyticsService } from '@/analytics/AnalyticsService';
import { createAppListener } from './access';
import { AuthState } from './enumerations';
import { formatLoginTypeToReadableText } from './formatLoginType';
import { LOG } from './logger';
import { selectIsLoggedIn } from './sessionSelectors';
import { setIsLoggedIn } from './sessionSlice';
import { AppStorage } from './storage';
import { selectUser } from './userSelectors';
import { setUserState } from './userSlice';

export const userListener = createAppListener();

/** Marks the session signed in and reports how the customer got there. */
userListener.startListening({
  actionCreator: setUserState,
  effect: (_action, { dispatch, getState, getOriginalState }) => {
    const { authStatus: previous } = selectUser(getOriginalState());
    const { authStatus, loginType } = selectUser(getState());
    LOG.debug('User Data', selectUser(getState()));
    if (authStatus !== AuthState.Authenticated) return;

    dispatch(setIsLoggedIn(true));
    void AppStorage.setStoredUser({ loginType });
    if (previous === AuthState.CompleteProfile) AnalyticsService.trackUserCreation();
    if (previous === AuthState.Authenticated) AnalyticsService.trackUserUpdated();
    else if (previous) {
      AnalyticsService.trackLoginSuccess({
        'Login Type': formatLoginTypeToReadableText(loginType),
      });
    }
  },
});

/** A voucher belongs to the customer who signs out. */
userListener.startListening({
  actionCreator: setIsLoggedIn,
  effect: ({ payload: isLoggedIn }, { dispatch, getOriginalState }) => {
    if (!isLoggedIn && selectIsLoggedIn(getOriginalState())) {
      dispatch({ type: 'cart/setVoucher', payload: { voucher: null } });
    }
  },
});
