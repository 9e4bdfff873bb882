import { useEffect, useEffectEvent, useRef } from 'react';
import { openCarriedUrl } from '@/navigation/openUrl';

/**
 * Opens a link that arrived during the payment once the checkout has closed, and with it the result:
 * at once, it could replace an order whose PIX code is still to be paid.
 */
export function useOpenWhenLeft(link?: string): void {
  const latest = useRef(link);
  useEffect(() => {
    if (link) latest.current = link;
  }, [link]);
  const open = useEffectEvent(() => void openCarriedUrl(latest.current));
  useEffect(() => open, []);
}
