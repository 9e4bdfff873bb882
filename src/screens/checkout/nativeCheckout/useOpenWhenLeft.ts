import { useEffect, useEffectEvent, useRef } from 'react';
import { openCarriedUrl } from '@/navigation/openUrl';
import { navigationRef } from '@/platform/navigation/navigationRef';

/**
 * Opens a link that arrived during the payment once the checkout has closed, and with it the result:
 * at once, it could replace an order whose PIX code is still to be paid.
 */
export function useOpenWhenLeft(link?: string): void {
  const latest = useRef(link);
  useEffect(() => {
    if (link) latest.current = link;
  }, [link]);
  const open = useEffectEvent(() => {
    // Not ready when the whole app is closing.
    if (navigationRef.isReady()) void openCarriedUrl(latest.current);
  });
  useEffect(() => open, []);
}
