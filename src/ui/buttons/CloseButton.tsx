import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { touchArea } from '@/platform/browser/touchArea';
import { Icon } from '../images/Icon';
import { Styles } from '../theme/styles';
import { useTheme } from '../theme/theme';

interface CloseButtonProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  iconColor?: string;
  iconSize?: number;
}

export function CloseButton({ onPress, style, iconColor, iconSize = 16 }: CloseButtonProps) {
  const t = useText();
  const { colors } = useTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('Close')}
      testID="close-button"
      {...touchArea(2)}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: colors.backgroundPrimary50, borderColor: colors.accentSecondary100 },
        style,
      ]}
    >
      <Icon name="close" size={iconSize} color={iconColor || colors.accentPrimary600} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    ...Styles.centerContent,
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    zIndex: 2,
  },
});
