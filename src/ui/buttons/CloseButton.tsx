/*
 * Presets `IconButton` as a round, bordered close button with a translated name.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { IconButton } from './IconButton';

interface CloseButtonProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  iconColor?: string;
  iconSize?: number;
}

/**
 * The caller's props are spread first, so the icon, name and test ID set after them stay fixed.
 */
export function CloseButton({ style, iconSize = 16, ...props }: CloseButtonProps) {
  const t = useText();
  return (
    <IconButton
      {...props}
      iconName="close"
      iconSize={iconSize}
      accessibilityLabel={t('Close')}
      hitSlop={2}
      containerStyles={[roundButton, style]}
      testID="close-button"
    />
  );
}

/**
 * Exported because the share button wears the same look. `style` follows it in the list above, so
 * a caller can override parts of it.
 */
export const { roundButton } = StyleSheet.create({
  roundButton: {
    ...Styles.centerContent,
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
    backgroundColor: Colors.backgroundPrimary50,
    zIndex: 2,
  },
});
