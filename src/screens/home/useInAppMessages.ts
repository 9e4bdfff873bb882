import { useEffect, useState } from 'react';
import { setupInAppListener } from '@/analytics/engagement/inAppMessages';
import { useAppSelector } from '@/state/access';
import { selectIsHubIdValid } from '@/state/session/sessionSelectors';

/** Listens to in-app messages from the first moment that a hub serves the customer. */
export function useInAppMessages(): void {
  const isHubIdValid = useAppSelector(selectIsHubIdValid);
  const [hasHadHub, setHasHadHub] = useState(isHubIdValid);
  if (isHubIdValid && !hasHadHub) setHasHadHub(true);
  useEffect(() => {
    if (!hasHadHub) return undefined;
    const subscription = setupInAppListener();
    return () => subscription.remove();
  }, [hasHadHub]);
}
