import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** With this many places left or fewer, a slot says how many. */
const FEW_PLACES = 5;

interface SlotState {
  active: boolean;
  disabled: boolean;
}

interface TimeButtonProps extends SlotState {
  slotId: string;
  time: string;
  fee: string;
  remaining: number;
  onPress: (slotId: string) => void;
}

export function ScheduleTimeButton({
  slotId,
  time,
  fee,
  remaining,
  active,
  disabled,
  onPress,
}: TimeButtonProps) {
  const text = [Typography.body1, active && styles.activeText, disabled && styles.disabledText];
  return (
    <Touchable
      role="radio"
      aria-checked={active}
      testID="schedule-time-button"
      disabled={disabled}
      onPress={() => onPress(slotId)}
      style={[styles.button, active && styles.activeBorder, disabled && styles.disabledButton]}
    >
      <RadioButton active={active} disabled={disabled} />
      <Text style={[text, Styles.flex1]}>{time}</Text>
      <Text style={text}>{fee}</Text>
      <ScheduleTimeChip quantity={remaining} active={active} disabled={disabled} />
    </Touchable>
  );
}

function RadioButton({ active, disabled }: SlotState) {
  return (
    <View
      testID="radio-button"
      style={[styles.radio, active && styles.activeBorder, disabled && styles.disabledRadio]}
    >
      {active && !disabled && <View testID="active" style={styles.dot} />}
    </View>
  );
}

function ScheduleTimeChip({ quantity, active, disabled }: SlotState & { quantity: number }) {
  const t = useText();
  if (disabled || quantity > FEW_PLACES) return null;
  return (
    <View testID="schedule-time-chip" style={[styles.chip, active && styles.activeChip]}>
      <Text style={[Typography.label1, Styles.rightText, active && styles.activeChipText]}>
        {t(
          '{count, plural, =0 {# available slots} one {1 available slot} other {# available slots}}',
          { count: quantity },
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    ...Styles.rowCenterItems,
    gap: vp(12),
    height: vp(52),
    paddingHorizontal: vp(16),
    borderRadius: vp(26),
    borderWidth: 2,
    borderColor: Colors.supportSecondary100,
  },
  activeBorder: { borderColor: Colors.accentPrimary500 },
  disabledButton: {
    borderColor: Colors.supportSecondary100,
    backgroundColor: Colors.supportSecondary100,
  },
  activeText: { color: Colors.accentPrimary500 },
  disabledText: { color: Colors.supportSecondary400, textDecorationLine: 'line-through' },
  radio: {
    ...Styles.centerContent,
    width: vp(20),
    height: vp(20),
    borderRadius: vp(10),
    borderWidth: 2,
    borderColor: Colors.supportSecondary400,
  },
  disabledRadio: { borderColor: Colors.supportSecondary200 },
  dot: {
    width: vp(10),
    height: vp(10),
    borderRadius: vp(5),
    backgroundColor: Colors.accentPrimary500,
  },
  chip: {
    position: 'absolute',
    top: -vp(14),
    left: vp(32),
    minWidth: vp(114),
    paddingHorizontal: vp(10),
    paddingVertical: vp(3),
    borderRadius: vp(12),
    borderWidth: 1,
    borderColor: Colors.supportSecondary200,
    backgroundColor: Colors.white,
  },
  activeChip: { borderColor: Colors.accentPrimary500, backgroundColor: Colors.accentPrimary500 },
  activeChipText: { color: Colors.white },
});
