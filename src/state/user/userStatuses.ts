import { type ValueOf, namesAsValues } from '@/lib/namesAsValues';

export const AccountStatuses = namesAsValues('ACTIVE', 'DELETION_REQUESTED', 'DISABLED');
export type AccountStatuses = ValueOf<typeof AccountStatuses>;

export const AuthState = {
  Authenticated: 'AUTHENTICATED',
  CompleteProfile: 'COMPLETE_PROFILE',
  NewUser: 'NEW_USER',
} as const;
export type AuthState = ValueOf<typeof AuthState>;
