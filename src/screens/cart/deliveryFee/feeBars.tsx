/*
 * Draws the progress bars for the delivery fee, either one per tier with its fee below or a single
 * one for free delivery. Both variants take their fill from useMOVDeliveryFeeProgressionByIndex
 * and pass it to ProgressContainer, which holds the bar and its accessibility. The remaining
 * figures come from useDeliveryFeeProgression, so a parent supplies no more than a tier's index.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocalizedCurrency } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { Icon, ProgressBar } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import {
  useDeliveryFeeProgression,
  useMOVDeliveryFeeProgressionByIndex,
} from './useDeliveryFeeProgression';

/** One tier's bar above its fee. */
export function MOVProgressMarker({ index }: { index: number }) {
  const t = useText();
  const { totalIntervalArray: fees, currentFeeReductionIndex } = useDeliveryFeeProgression();
  const progress = useMOVDeliveryFeeProgressionByIndex({ index });
  const fee = useLocalizedCurrency(fees[index]);
  // The last tier has nothing after it, so it stays current when full instead of being struck
  // through. With three fees and fills of 1, 0.4 and 0, the first is passed, the second is current
  // and the third is neither. With all three at 1, the third is current.
  const isPassed = progress === 1 && index < fees.length - 1;
  const isCurrent = progress > 0 && !isPassed;
  return (
    <ProgressContainer progress={progress} isOther={index !== currentFeeReductionIndex}>
      <View style={styles.marker}>
        <Text
          // Struck through, it no longer applies.
          aria-hidden={isPassed}
          style={[styles.fee, isPassed && styles.passed, isCurrent && styles.current]}
        >
          {fees[index] === 0 ? t('Free') : fee}
        </Text>
        {isCurrent && <Icon name="verified" size={12} testID="current-active-index-icon" />}
      </View>
    </ProgressContainer>
  );
}

/** The single bar of a hub whose only threshold makes the delivery free. */
export function FreeDeliveryFeeProgressBar() {
  const t = useText();
  const { localizedMovDeliveryDifference } = useDeliveryFeeProgression();
  // This mode has exactly one threshold, so its only bar is the one at index 0.
  const progress = useMOVDeliveryFeeProgressionByIndex({ index: 0 });
  // Once the bar is full, the missing amount and the label go away and the bar stands alone.
  return (
    <ProgressContainer progress={progress}>
      {progress < 1 && (
        <View style={Styles.rowBetweenCenterItems}>
          <Text style={[styles.fee, styles.current]}>
            {t('Add + {nextDiscountDifference}', {
              nextDiscountDifference: localizedMovDeliveryDifference,
            })}
          </Text>
          <Text style={Typography.label1}>{t('Free Delivery')}</Text>
        </View>
      )}
    </ProgressContainer>
  );
}

interface ProgressContainerProps {
  /**
   * From 0 for an empty bar to 1 for a full one.
   */
  progress: number;
  /** For a bar that is full or empty beside the one that fills: screen readers only need that one. */
  isOther?: boolean;
  children: ReactNode;
}

/**
 * Only the bar sits inside the aria-hidden view. The children stay outside, so the fee of a tier
 * whose bar is hidden can still be read out.
 */
function ProgressContainer({ progress, isOther = false, children }: ProgressContainerProps) {
  const t = useText();
  return (
    <View style={styles.column}>
      <View aria-hidden={isOther}>
        <ProgressBar
          accessibilityLabel={t('Progress towards a lower delivery fee')}
          progress={progress}
          filledBackgroundColor={Colors.accentPrimary500}
          unfilledBackgroundColor={Colors.supportPrimary100}
        />
      </View>
      {children}
    </View>
  );
}

/**
 * With flex 1 on each column, the tiers share the row's width equally, however long their fees
 * are.
 */
const styles = StyleSheet.create({
  column: { flex: 1, gap: vp(6) },
  marker: { ...Styles.row, ...Styles.centerContent, gap: vp(4) },
  fee: { ...Typography.label2, color: Colors.supportSecondary600 },
  passed: { textDecorationLine: 'line-through' },
  current: { color: Colors.accentPrimary500 },
});
