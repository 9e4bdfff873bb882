import { type PayloadAction, createSlice } from '@reduxjs/toolkit';
import type { CheckUserV2Query } from '@/api/operations.generated';
import { ProfileStatus } from '../schemaEnums.generated';
import { getLoginTypeFromFirebase } from './authToken';
import { AccountStatuses, AuthState } from './userStatuses';

/** The signed-in customer's profile; empty for a guest. */
export interface UserState {
  id?: string;
  email?: string;
  phoneNumber?: string;
  isPhoneVerified: boolean;
  name?: string;
  firstName?: string;
  lastName?: string;
  birthdate?: string;
  isNewsLetterChecked?: boolean;
  /** The sign-in provider, such as "phone". */
  loginType?: string;
  /** Undefined until a user check has succeeded. */
  authStatus?: AuthState;
  accountStatus?: AccountStatuses;
}

type Check = NonNullable<CheckUserV2Query['checkUserV2']>;

export interface UserCheck extends Partial<Omit<Check, 'user'>> {
  user?: Partial<Check['user']>;
}

const initialState: UserState = {
  id: '',
  email: '',
  phoneNumber: '',
  isPhoneVerified: false,
  name: '',
  firstName: '',
  lastName: '',
  birthdate: '',
  isNewsLetterChecked: false,
  accountStatus: AccountStatuses.ACTIVE,
};

const userFromRecord = (user: NonNullable<UserCheck['user']>): UserState => ({
  // The SDKs on the phone crash on a number, which some back ends send.
  id: user.user_id == null ? undefined : String(user.user_id),
  email: user.email ?? undefined,
  phoneNumber: user.phone_number ?? undefined,
  isPhoneVerified: Boolean(user.phone_verified),
  name: user.name ?? '',
  firstName: user.first_name ?? '',
  lastName: user.last_name ?? '',
  birthdate: user.birthdate ?? '',
  isNewsLetterChecked: user.newsLetterIsChecked ?? undefined,
  loginType: user.loginType ?? undefined,
  authStatus: AuthState.Authenticated,
  accountStatus: (user.account_status as AccountStatuses | null) ?? undefined,
});

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    /** Replaces the user with the check's result; without one, resets to a guest. */
    setUserState: {
      prepare: (check?: UserCheck | null) => ({
        payload: check,
        meta: { loginType: getLoginTypeFromFirebase() },
      }),
      reducer: (
        _state,
        { payload, meta }: PayloadAction<UserCheck | null | undefined, string, SignInMeta>,
      ): UserState => {
        if (payload?.profileStatus === ProfileStatus.ProfileNotCompleted) {
          const { loginType } = meta;
          return { ...initialState, loginType, authStatus: AuthState.CompleteProfile };
        }
        if (payload?.profileStatus === ProfileStatus.ProfileCompleted && payload.user) {
          return userFromRecord(payload.user);
        }
        return { ...initialState, authStatus: AuthState.NewUser };
      },
    },
    /** A field given without a value becomes absent. */
    updateUserState: (state, { payload }: PayloadAction<Partial<UserState>>) => {
      Object.assign(state, payload);
    },
  },
});

interface SignInMeta {
  /** The sign-in provider at the time of the check. */
  loginType?: string;
}

export const { setUserState, updateUserState } = userSlice.actions;
