import { StyleSheet, Text, View } from 'react-native';
import { Spinner, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { useMoneyText } from '../../useMoneyText';

export interface TipChipProps {
  amount: string;
  percentage?: string;
  /** A second line. */
  percentageLabel?: string;
  onPress?: (percentage: string | undefined, index: number) => void;
  /** The chip is selected when its amount reads the same. */
  localizedAppliedTip: string;
  index: number;
  isLoading?: boolean;
  disabled?: boolean;
}

export function TipChip({
  amount,
  percentage,
  percentageLabel,
  onPress,
  localizedAppliedTip,
  index,
  isLoading = false,
  disabled = false,
}: TipChipProps) {
  const label = useMoneyText()(amount);
  const isSelected = label === localizedAppliedTip;
  const color = isSelected && chipStyles.accent;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      aria-busy={isLoading}
      disabled={disabled}
      onPress={() => !isSelected && onPress?.(percentage, index)}
      style={[chipStyles.chip, isSelected && chipStyles.selected]}
    >
      {/* Hidden rather than removed, so that the chip keeps its width under the spinner. */}
      <View testID="tip-chip" style={isLoading && Styles.opacity0}>
        <Text testID="tip-chip-amount-label" numberOfLines={1} style={[chipStyles.text, color]}>
          {label}
        </Text>
        {Boolean(percentageLabel) && (
          <Text
            testID="tip-chip-percentage-label"
            style={[Typography.support, Styles.centerText, color]}
          >
            {percentageLabel}
          </Text>
        )}
      </View>
      {isLoading && (
        <Spinner size={20} color={Colors.accentPrimary500} style={StyleSheet.absoluteFill} />
      )}
    </Touchable>
  );
}

export const chipStyles = StyleSheet.create({
  chip: {
    ...Styles.centerContent,
    height: vp(40),
    paddingHorizontal: vp(9),
    borderRadius: 24,
    backgroundColor: Colors.backgroundPrimary100,
  },
  selected: { backgroundColor: Colors.supportPrimary100 },
  text: { ...Typography.body4, textAlign: 'center' },
  accent: { color: Colors.accentPrimary500 },
});
