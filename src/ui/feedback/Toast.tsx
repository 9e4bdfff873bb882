import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { Touchable } from '../buttons/Touchable';
import { Icon, type IconName } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { LiveText } from './LiveText';

const kinds = {
  error: {
    iconName: 'attention',
    iconColor: Colors.systemError400,
    backgroundColor: Colors.systemError100,
  },
  warning: {
    iconName: 'attention',
    iconColor: Colors.accentPrimary600,
    backgroundColor: Colors.highlightPrimary50,
  },
  info: {
    iconName: 'info',
    iconColor: Colors.accentPrimary600,
    backgroundColor: Colors.supportPrimary50,
  },
  success: {
    iconName: 'successful',
    iconColor: Colors.accentPrimary600,
    backgroundColor: Colors.supportPrimary50,
  },
} as const;

export type ToastKind = keyof typeof kinds;

interface ToastProps {
  /** Gives icon, colours and background. */
  kind: ToastKind;
  visible?: boolean;
  text?: string;
  iconName?: IconName;
  iconColor?: string;
  iconSize?: number;
  shouldShowX?: boolean;
  /** Clears `visible`. */
  handleClose?: () => void;
  autoClose?: boolean;
  miliseconds?: number;
  onPress?: () => void;
  disabled?: boolean;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  closeContainerStyle?: StyleProp<ViewStyle>;
}

/** An inline notice. */
export function Toast({
  kind,
  visible = false,
  text,
  iconName = kinds[kind].iconName,
  iconColor = kinds[kind].iconColor,
  iconSize = vp(24),
  shouldShowX = false,
  handleClose,
  autoClose = false,
  miliseconds = 5000,
  onPress,
  disabled = false,
  numberOfLines,
  style,
  containerStyle,
  iconContainerStyle,
  textStyle,
  closeContainerStyle,
}: ToastProps) {
  const close = useEffectEvent(() => handleClose?.());
  useEffect(() => {
    if (!visible || !autoClose) return;
    const countdown = setTimeout(() => close(), miliseconds);
    return () => clearTimeout(countdown);
  }, [visible, autoClose, miliseconds]);

  const t = useText();
  if (!visible) return null;

  return (
    <View style={[Styles.fullWidth, style]}>
      <Touchable
        role="none"
        // Otherwise VoiceOver takes the notice as one element, and cannot reach the close button.
        accessible={shouldShowX ? false : undefined}
        onPress={disabled ? undefined : onPress}
        style={[styles.row, { backgroundColor: kinds[kind].backgroundColor }, containerStyle]}
      >
        <View style={[styles.icon, iconContainerStyle]}>
          <Icon name={iconName} size={iconSize} color={iconColor} />
        </View>
        <LiveText
          role="alert"
          numberOfLines={numberOfLines}
          style={[Typography.label1, Styles.flex1, !shouldShowX && styles.lastText, textStyle]}
        >
          {text}
        </LiveText>
        {shouldShowX && (
          <Touchable
            accessibilityLabel={t('Close')}
            testID="close-button"
            touchArea={14}
            onPress={handleClose}
            style={[styles.close, closeContainerStyle]}
          >
            <Icon name="close-small" color={iconColor} />
          </Touchable>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, borderRadius: 16, padding: vp(14) },
  icon: { ...Styles.centerContent, width: 32, height: 32, marginRight: vp(9) },
  lastText: { paddingRight: 5 },
  close: { paddingLeft: vp(9) },
});
