import { useAppSelector } from '../access';
import type { RootState } from '../rootState';
import { selectIsLoggedIn } from '../session/sessionSelectors';
import { isOfLegalAge } from './isOfLegalAge';
import { AuthState } from './userStatuses';

export const selectUser = (state: RootState) => state.user;
export const selectUserId = (state: RootState) => state.user.id;
/** Whether nobody is signed in; false until the start-up check has succeeded. */
export const selectIsGuest = (state: RootState) => state.user.authStatus === AuthState.NewUser;
/** The identifier is that of a sign-in provider and, after a "|", the customer's profile. */
export const selectProfileId = (state: RootState) => selectUserId(state)?.split('|')[1] ?? '';
export const selectUserLoginType = (state: RootState) => state.user.loginType;
export const selectIsUserPhoneVerified = (state: RootState) => state.user.isPhoneVerified;
export const selectUserBirthDate = (state: RootState) => state.user.birthdate;
export const selectIsUserAgeAbove18 = (state: RootState) =>
  isOfLegalAge(selectUserBirthDate(state) ?? '');

export function useUserInfo() {
  return { isLoggedIn: useAppSelector(selectIsLoggedIn), user: useAppSelector(selectUser) };
}
