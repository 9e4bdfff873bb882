import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useGetCustomerDataReferralCodeLazyQuery } from '@/api/operations.generated';
import { useOnFocus } from '@/navigation/useOnFocus';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useReferalCodeShareContent } from '../shareContent';

/** The customer's referral code, fetched on each focus, and what a share button needs for it. */
export function useReferralCodeSharing() {
  const [load, { data, error }] = useGetCustomerDataReferralCodeLazyQuery({
    fetchPolicy: 'no-cache',
  });
  useOnFocus(() => void load(), useAppSelector(selectIsLoggedIn));
  const referralCode = error ? undefined : data?.getCustomerData?.referralCodes?.[0];
  const attributes = { 'Referral code': referralCode };

  return {
    referralCode,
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
