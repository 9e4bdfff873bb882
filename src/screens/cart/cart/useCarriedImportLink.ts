import { useEffect } from 'react';
import { reopenUrl } from '@/navigation/useDefferedCampaignLink';
import { DEFAULT_PREFIX } from '@/platform/navigation/ownLinks';
import { LOG } from '@/state/log/logger';

/** Opens the "cart-otp" link that led to the cart. Any outside link can set `initialUrl`. */
export function useCarriedImportLink(initialUrl?: string): void {
  useEffect(() => {
    if (!initialUrl) return;
    if (initialUrl.startsWith(`${DEFAULT_PREFIX}cart-otp`)) void reopenUrl(initialUrl);
    else LOG.warn('[Cart Screen] ignored an initialUrl that is not an import link');
  }, [initialUrl]);
}
