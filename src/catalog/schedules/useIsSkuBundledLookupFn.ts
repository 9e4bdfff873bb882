import { useMemo } from 'react';
import { useAppSelector } from '@/state/access';

/** Tests whether a sku is a primary product of a bundle in stock; renewed when bundles change. */
export function useIsSkuBundledLookupFn(): (sku: string) => boolean {
  const requirements = useAppSelector(({ bundles }) => bundles.bundleRequirements);
  const rewards = useAppSelector(({ bundles }) => bundles.bundleRewards);
  return useMemo(
    () => (sku) => {
      const bundleId = requirements[sku]?.bundleId ?? '';
      return (rewards[bundleId]?.maxActivationQuantity ?? 0) > 0;
    },
    [requirements, rewards],
  );
}
