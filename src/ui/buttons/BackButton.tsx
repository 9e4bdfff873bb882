import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { touchArea } from '@/platform/browser/touchArea';
import { Icon } from '../images/Icon';
import { Styles } from '../theme/styles';
import { useTheme } from '../theme/theme';
import { vp } from '../theme/vp';
import { floatingButtonStyle } from './floatingButtonStyle';

interface BackButtonProps {
  onPress?: () => void;
  /** Floats on a round background, for screens without a header. */
  withBackground?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  iconColor?: string;
  testID?: string;
}

export function BackButton({
  onPress,
  withBackground = false,
  containerStyle,
  iconColor,
  testID = 'back-button',
}: BackButtonProps) {
  const t = useText();
  const { colors } = useTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      disabled={!onPress}
      {...touchArea(6)}
      accessibilityLabel={t('Back')}
      testID={testID}
      style={[
        Styles.centerContent,
        withBackground ? floatingButtonStyle : styles.plain,
        containerStyle,
      ]}
    >
      <Icon name="back" color={iconColor ?? colors.accentPrimary600} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ plain: { width: vp(20), height: vp(20) } });
