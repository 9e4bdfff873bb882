import { useGetUserProfileQuery } from '@/api/operations.generated';
import { LOG } from '@/state/logger';
import { errorJson } from '@/state/redact';

/** Asks for the profile that says whether a customer is new; nothing is asked without one. */
export const useIsNewUserQuery = (profileId: string) =>
  useGetUserProfileQuery({
    variables: { getUserProfileId: profileId },
    fetchPolicy: 'no-cache',
    skip: !profileId,
    onError: (error) => LOG.error('useGetUserProfileQuery error', errorJson(error)),
  });
