import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { Icon } from '../images/Icon';
import { useTheme } from '../theme/theme';
import { floatingButtonStyle } from './floatingButtonStyle';

interface CategoriesButtonProps {
  onPress?: () => void;
  withBackground?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export function CategoriesButton({
  onPress,
  withBackground = false,
  containerStyle,
}: CategoriesButtonProps) {
  const intl = useIntl();
  const { colors } = useTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={intl.formatMessage({ defaultMessage: 'Categories' })}
      onPress={onPress}
      style={[withBackground ? floatingButtonStyle : styles.plain, containerStyle]}
    >
      <Icon name="all-categories" size={33} color={colors.accentPrimary500} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  plain: { width: 40, height: '100%', justifyContent: 'center' },
});
