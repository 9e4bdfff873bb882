import { useShouldTriggerInAppReviewQuery } from '@/api/operations.generated';
import { useLoaded } from '@/lib/useLoaded';
import { IS_IOS } from '@/platform/constants';
import { requestStoreReview } from '@/platform/services/storeReview';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { useOnceOnFocus } from '../useOnceOnFocus';

const isUnasked = async () => !(await AppStorage.getIsInAppReviewRequested());

async function inAppReview(): Promise<void> {
  try {
    const wasShown = await requestStoreReview();
    LOG.info('InAppReview has launched successfully');
    if (wasShown) await AppStorage.setIsInAppReviewRequested(new Date());
  } catch (error) {
    LOG.warn('We have some error could happen while lanuching InAppReview', error);
  }
}

/** Prompts on iOS when the server says so, once per installation. */
export function useInAppReview(): void {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const mayAsk = useLoaded(isUnasked);
  const { data } = useShouldTriggerInAppReviewQuery({
    skip: !IS_IOS || !isLoggedIn || !mayAsk,
    fetchPolicy: 'no-cache',
  });
  useOnceOnFocus(
    () => void inAppReview(),
    Boolean(data?.shouldTriggerInAppReview?.triggerInAppReview),
  );
}
