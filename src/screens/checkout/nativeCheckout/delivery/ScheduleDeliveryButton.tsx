import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon, type IconName, Touchable, LiveText } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface ScheduleDeliveryButtonProps {
  onPress?: () => void;
  iconName: IconName;
  iconStyle?: StyleProp<ViewStyle>;
  title: string;
  subTitle: string;
  disabled?: boolean;
  active?: boolean;
  rightIconName?: IconName;
  /** Shown on the right when there is no icon. */
  description?: string;
  /** Shown in a band under the row. */
  summary?: string;
  showError?: boolean;
  errorMessage?: string;
  style?: StyleProp<ViewStyle>;
}

/** One of the two choices of when to deliver. */
export function ScheduleDeliveryButton({
  onPress,
  iconName,
  iconStyle,
  title,
  subTitle,
  disabled = false,
  active = false,
  rightIconName,
  description,
  summary,
  showError = false,
  errorMessage,
  style,
}: ScheduleDeliveryButtonProps) {
  const enabledColor = active ? Colors.accentPrimary500 : Colors.supportSecondary700;
  const color = disabled ? Colors.supportSecondary300 : enabledColor;
  return (
    <Touchable
      role="radio"
      aria-checked={active}
      disabled={disabled}
      onPress={onPress}
      style={style}
    >
      <View style={[styles.frame, active && styles.activeFrame]}>
        <View style={styles.row}>
          <View style={iconStyle}>
            <Icon name={iconName} size={vp(32)} color={color} />
          </View>
          <View style={styles.texts}>
            <Text style={[Typography.body1, { color }]}>{title}</Text>
            <Text style={[Typography.subtitle2, { color }]}>{subTitle}</Text>
          </View>
          {rightIconName ? (
            <Icon name={rightIconName} size={vp(19)} color={color} />
          ) : (
            <Text style={[Typography.body4, { color }]}>{description}</Text>
          )}
        </View>
        {Boolean(summary) && (
          <Text style={[styles.summary, { backgroundColor: color }]}>{summary}</Text>
        )}
      </View>
      {showError && (
        <LiveText role="alert" numberOfLines={1} style={styles.error}>
          {errorMessage}
        </LiveText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: vp(16),
    borderColor: Colors.supportSecondary100,
  },
  activeFrame: { borderColor: Colors.accentPrimary500 },
  row: {
    ...Styles.rowCenterItems,
    gap: vp(16),
    paddingHorizontal: vp(16),
    paddingVertical: vp(12),
  },
  texts: { flex: 1, gap: vp(2) },
  summary: { ...Typography.label113, padding: vp(8), textAlign: 'center', color: Colors.white },
  error: { ...Typography.titleSmall2, marginTop: vp(6), color: Colors.systemError400 },
});
