import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useGetCustomerDataReferralCodeQuery } from '@/api/operations.generated';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useReferalCodeShareContent } from '../shareContent';

/** The customer's referral code, fetched on each focus, and what a share button needs for it. */
export function useReferralCodeSharing() {
  const { data, loading, error, refetch } = useGetCustomerDataReferralCodeQuery({
    fetchPolicy: 'cache-and-network',
    skip: !useAppSelector(selectIsLoggedIn),
    refetchOnFocus: true,
  });
  const referralCode = data?.getCustomerData?.referralCodes?.[0];
  const attributes = { 'Referral code': referralCode };

  return {
    referralCode,
    isLoading: loading && !data,
    error,
    retry: () => void refetch(),
    shareContent: useReferalCodeShareContent(referralCode ?? ''),
    onShareButtonPress: () =>
      runAfterInteractions(() => AnalyticsService.trackShareClicked(attributes)),
    onShared: (destination: string) =>
      runAfterInteractions(() =>
        AnalyticsService.trackShared({ Destination: destination, ...attributes }),
      ),
    onDismissedSharing: () =>
      runAfterInteractions(() => AnalyticsService.trackDismissedSharing(attributes)),
    onSharedError: (failure: unknown) => LOG.warn('ShareButton error: ', failure),
  };
}

export type ReferralCodeSharing = ReturnType<typeof useReferralCodeSharing>;
