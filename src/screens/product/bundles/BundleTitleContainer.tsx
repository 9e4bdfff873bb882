import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { limitMessages } from '../card/limitTooltip';
import { removeBundleSets, selectBundleSets } from './bundleChanges';
import { useCartChange, useIncrementBundle } from './bundleHooks';
import { type BundleTitleProps, BundleTitleRow } from './BundleTitleRow';

/** The title row of a bundle that grows and shrinks by whole sets of its products. */
export function BundleTitleContainer(props: BundleTitleProps) {
  const { bundleId, hideTitle } = props;
  const t = useText();
  const increment = useIncrementBundle({ bundleId });
  const decrement = useCartChange(removeBundleSets(bundleId, 1));
  return (
    <BundleTitleRow
      {...props}
      onIncrement={increment}
      onDecrement={decrement}
      hideStepper={hideTitle}
      stepperValue={useAppSelector((state) => selectBundleSets(state, bundleId))}
      tooltipText={t(limitMessages.bundle)}
    />
  );
}
