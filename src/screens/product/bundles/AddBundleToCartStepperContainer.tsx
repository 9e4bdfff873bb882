import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts } from '@/cart/bundles/addableBundles';
import { useAppSelector } from '@/state/access';
import { StepperInput, Tooltip } from '@/ui';
import { vp } from '@/ui/theme';
import { limitTooltip } from '../card/limitTooltip';
import { useBundleActivations, useBundleTitle } from './bundleHooks';

interface AddBundleToCartStepperContainerProps {
  bundleId: string;
  incrementBundle: () => void;
  decrementBundle: () => void;
  useTrashIcon?: boolean;
  tooltipText?: string;
  /** Shown in place of the number of activations. */
  value?: number;
}

/** The stepper of an active bundle. Its number follows the store, never the taps. */
export function AddBundleToCartStepperContainer({
  bundleId,
  incrementBundle,
  decrementBundle,
  useTrashIcon: hasTrashIcon,
  tooltipText,
  value,
}: AddBundleToCartStepperContainerProps) {
  const activations = useBundleActivations(bundleId);
  const isAtLimit = useAppSelector(
    (state) =>
      selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts(state, bundleId) <= 0,
  );
  const [isTooltipShown, setTooltipShown] = useState(false);
  return (
    <Tooltip
      {...limitTooltip(tooltipText)}
      visible={isTooltipShown}
      onClose={() => setTooltipShown(false)}
    >
      <StepperInput
        itemName={useBundleTitle(bundleId)}
        value={value ?? activations}
        isMax={isAtLimit}
        disableAutoUpdateValue
        useTrashIcon={hasTrashIcon}
        testIDSuffix="-bundle"
        style={styles.stepper}
        onChange={(_count, _step, kind) =>
          kind === 'increment' ? incrementBundle() : decrementBundle()
        }
        onDisabledPress={() => setTooltipShown(true)}
      />
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  stepper: { width: vp(92), marginHorizontal: 0, marginBottom: 0 },
});
