import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GeneralButton, Icon, type IconName, Touchable } from '@/ui';
import { Colors, Styles, Typography, WINDOW_HEIGHT, vp } from '@/ui/theme';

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

/** There both cards fit only with less space between their parts. */
const IS_SHORT_PHONE = WINDOW_HEIGHT < vp(700);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: IS_SHORT_PHONE ? vp(6) : vp(10),
    padding: IS_SHORT_PHONE ? vp(10) : vp(16),
    borderWidth: 2,
    borderRadius: 16,
    borderColor: Colors.borderNeutralMain,
  },
  band: { ...Styles.centerContent, height: vp(72) },
  title: { maxWidth: '80%', textAlign: 'center' },
  buttonContainer: { marginTop: IS_SHORT_PHONE ? 0 : vp(10) },
  button: { height: IS_SHORT_PHONE ? vp(46) : vp(52) },
  badge: { paddingHorizontal: vp(12), paddingVertical: vp(6), borderRadius: 20 },
  badgeLabel: { textAlign: 'center', color: Colors.supportPrimary400 },
});
