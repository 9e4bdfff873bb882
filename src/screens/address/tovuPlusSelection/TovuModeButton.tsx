import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GeneralButton, Icon, type IconName, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface TovuModeButtonProps {
  onPress: () => void;
  isSelected: boolean;
  icon: IconName;
  iconSize?: number;
  headerLabel: string;
  buttonLabel: string;
  buttonBackgroundColor?: string;
  buttonTitleColor?: string;
  /** The border while `isSelected`. */
  selectedStyles: StyleProp<ViewStyle>;
  /** The badges. */
  children: ReactNode;
  disabled: boolean;
  testID: string;
}

/** The card of one assortment. */
export function TovuModeButton({
  onPress,
  isSelected,
  icon,
  iconSize,
  headerLabel,
  buttonLabel,
  buttonBackgroundColor,
  buttonTitleColor = Colors.accentPrimary600,
  selectedStyles,
  children,
  disabled,
  testID,
}: TovuModeButtonProps) {
  return (
    // Screen readers and the keyboard use the button, so the card itself is no second stop.
    <Touchable
      role="none"
      activeOpacity={1}
      testID={testID}
      accessible={false}
      focusable={false}
      disabled={disabled}
      onPress={onPress}
      style={[styles.card, isSelected && selectedStyles]}
    >
      <View style={styles.band}>
        <Icon name={icon} size={iconSize} />
      </View>
      <Text role="heading" style={[Typography.hero2, styles.title]}>
        {headerLabel}
      </Text>
      {children}
      <GeneralButton
        label={buttonLabel}
        accessibilityState={{ selected: isSelected }}
        onPress={onPress}
        disabled={disabled}
        shadow={false}
        backgroundColor={buttonBackgroundColor}
        labelStyle={!disabled && { color: buttonTitleColor }}
        containerStyle={styles.buttonContainer}
        buttonStyle={styles.button}
      />
    </Touchable>
  );
}

interface BubbleBadgeProps {
  label: string;
  backgroundColor?: string;
}

export function BubbleBadge({
  label,
  backgroundColor = Colors.supportPrimary100,
}: BubbleBadgeProps) {
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text style={[Typography.label113, styles.badgeLabel]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: vp(10),
    padding: vp(16),
    borderWidth: 2,
    borderRadius: 16,
    borderColor: Colors.borderNeutralMain,
  },
  band: { ...Styles.centerContent, height: vp(72) },
  title: { maxWidth: '80%', textAlign: 'center' },
  buttonContainer: { marginTop: vp(10) },
  button: { height: vp(52) },
  badge: { paddingHorizontal: vp(12), paddingVertical: vp(6), borderRadius: 20 },
  badgeLabel: { textAlign: 'center', color: Colors.accentPrimary600 },
});
