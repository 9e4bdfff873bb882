import { CheckUserV2Document, GetPhoneNumberStatusDocument } from '@/api/operations.generated';
import { runQuery, sentWith } from '@/api/services/run';
import { LOG } from '@/state/log/logger';
import { ProfileStatus } from '@/state/schemaEnums.generated';
import type { UserCheck } from '@/state/user/userSlice';

const CHECK_FAILED = 'Error while checking if profile is completed';

/** The customer's completed profile; undefined without one. Rejects if the check fails. */
export async function fetchCompletedProfile(token?: string): Promise<UserCheck | undefined> {
  const { data, error } = await runQuery(
    CheckUserV2Document,
    {},
    { errorPolicy: 'all', ...sentWith(token) },
  );
  const check = data?.checkUserV2;
  // A completed profile counts even beside an error.
  if (check?.profileStatus === ProfileStatus.ProfileCompleted) {
    return check.user ? check : undefined;
  }
  if (error || !check) {
    LOG.error(CHECK_FAILED);
    throw new Error(CHECK_FAILED);
  }
  return undefined;
}

/** False also when the request fails, so that no second account is created for a number. */
export function fetchIsPhoneNumberAvailable(token: string): Promise<boolean> {
  return runQuery(GetPhoneNumberStatusDocument, {}, sentWith(token)).then(
    ({ data }) => data?.getPhoneNumberStatus?.isPhoneNumberAvailable === true,
    () => false,
  );
}
