import { useMemo } from 'react';
import { getState, useAppSelector } from '@/state/access';

/** A test whether a product leads to a bundle that the stock allows; another one for new bundles. */
export function useIsSkuBundledLookupFn(): (sku: string) => boolean {
  const requirements = useAppSelector(({ bundles }) => bundles.bundleRequirements);
  return useMemo(
    () => (sku) => {
      const bundleId = requirements[sku]?.bundleId ?? '';
      return (getState().bundles.bundleRewards[bundleId]?.maxActivationQuantity ?? 0) > 0;
    },
    [requirements],
  );
}
