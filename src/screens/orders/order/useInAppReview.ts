import { useCallback } from 'react';
import { useShouldTriggerInAppReviewLazyQuery } from '@/api/operations.generated';
import { IS_IOS } from '@/platform/constants';
import { requestStoreReview } from '@/platform/services/storeReview';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';

async function inAppReview(): Promise<void> {
  try {
    const wasShown = await requestStoreReview();
    LOG.info('InAppReview has launched successfully');
    if (wasShown) await AppStorage.setIsInAppReviewRequested(new Date());
  } catch (error) {
    LOG.warn('We have some error could happen while lanuching InAppReview', error);
  }
}

/** `requestInAppReview` prompts on iOS when the server says so, once per installation. */
export function useInAppReview() {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [askServer] = useShouldTriggerInAppReviewLazyQuery({ fetchPolicy: 'no-cache' });

  // Its identity changes on sign-in and sign-out only, so that an effect can depend on it.
  const requestInAppReview = useCallback(async () => {
    if (!IS_IOS || !isLoggedIn || (await AppStorage.getIsInAppReviewRequested())) return;
    const response = await askServer().catch(() => undefined);
    if (response?.data?.shouldTriggerInAppReview?.triggerInAppReview) await inAppReview();
  }, [isLoggedIn, askServer]);

  return { requestInAppReview, inAppReview };
}
