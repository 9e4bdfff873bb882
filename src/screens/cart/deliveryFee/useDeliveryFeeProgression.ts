/*
 * Turns the hub's fee tiers and the cart's subtotal into the figures, fills and message of the
 * delivery-fee display. useDeliveryFeeProgression reads the store and formats the amounts; the
 * other two hooks call it and derive a bar's fill or a sentence from its result. Nothing is stored
 * here, so each component that calls these hooks works from the same store state.
 */
import { selectCartTotalValue } from '@/cart/cartTotalSelectors';
import { getMovDeliveryDifference, getProgressionByIndex } from '@/cart/deliveryFee/feeTiers';
import { selectMovIntervals } from '@/cart/deliveryFee/feeTierSelectors';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { MARKUP, wrapWithParagraphIfNeeded } from '@/ui';

/** The hub's fee tiers, and how far the cart has come through them. */
export function useDeliveryFeeProgression() {
  const formatMoney = useCurrencyLocalizer();
  const subtotal = useAppSelector(selectCartTotalValue);
  const {
    parsedMovIntervals: thresholds,
    parsedAboveMovIntervals,
    totalIntervalArray,
    currentFeeReductionIndex,
  } = useAppSelector(selectMovIntervals);
  const movDeliveryIntervalDifference = getMovDeliveryDifference(thresholds, subtotal);
  // The fee list starts with the base fee, so it is one longer than the thresholds: [50, 100] goes
  // with [9, 5, 0]. The current index therefore equals thresholds.length, here 2, exactly when the
  // last tier is reached. At that point index + 1 lies past the end of the fees, so
  // localizedNextFee is only meaningful before the last tier.
  return {
    isMovDeliveryEnabled: useFeatureFlag('showMovDeliveryIntervals'),
    totalIntervalArray,
    movDeliveryIntervals: thresholds,
    aboveMovDeliveryIntervals: parsedAboveMovIntervals,
    subtotalAfterDiscounts: subtotal,
    currentFeeReductionIndex,
    isLastTierReached: currentFeeReductionIndex === thresholds.length,
    localizedMovDeliveryDifference: formatMoney(movDeliveryIntervalDifference),
    localizedNextFee: formatMoney(totalIntervalArray[currentFeeReductionIndex + 1]),
    localizedLastMOV: formatMoney(thresholds.at(-1)),
  };
}

/** The fill of a tier's bar, from 0 to 1. */
export function useMOVDeliveryFeeProgressionByIndex({ index }: { index: number }): number {
  const { currentFeeReductionIndex, movDeliveryIntervals, subtotalAfterDiscounts } =
    useDeliveryFeeProgression();
  // For thresholds [50, 100] and a subtotal of 70, indexes 0, 1 and 2 give 1, 0.4 and 0: a tier's
  // bar measures the way from the threshold before it to its own.
  return getProgressionByIndex(
    index,
    currentFeeReductionIndex,
    movDeliveryIntervals,
    subtotalAfterDiscounts,
  );
}

/** The line above the bars; an HTML fragment in free-delivery mode. */
export function useMovDeliveryFeeMessage(isFreeDeliveryMode: boolean): string {
  const t = useText();
  const progression = useDeliveryFeeProgression();
  // Looks at the fee of the tier the cart is in now, not at the fee it could still reach.
  const isFree = progression.totalIntervalArray[progression.currentFeeReductionIndex] === 0;

  if (isFreeDeliveryMode) {
    return wrapWithParagraphIfNeeded(
      isFree
        ? t('Wohoo! You just won <em>free delivery</em>', MARKUP)
        : t('Win <strong>free delivery</strong> on orders over {localizedLastMOV}', {
            ...MARKUP,
            localizedLastMOV: progression.localizedLastMOV,
          }),
    );
  }
  // Must come before the last-tier check: with fees [9, 5, 0] and a subtotal of 120 both
  // conditions hold, and the free-delivery text should win. With [9, 5, 2] only the second one
  // holds.
  if (isFree) return t('You get free delivery on this purchase!');
  if (progression.isLastTierReached) {
    return t('You reached the minimum delivery fee amount!');
  }
  // A subtotal of 70 with thresholds [50, 100] lacks 30 for the next tier, whose fee is 0, so both
  // amounts describe the same step.
  return t('Add {nextDiscountDifference} and pay delivery fee of {nextFee}', {
    nextDiscountDifference: progression.localizedMovDeliveryDifference,
    nextFee: progression.localizedNextFee,
  });
}
