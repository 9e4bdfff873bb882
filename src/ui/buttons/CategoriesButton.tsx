import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { floatingButtonStyle } from './floatingButtonStyle';
import { Touchable } from './Touchable';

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
  const t = useText();
  return (
    <Touchable
      accessibilityLabel={t('Categories')}
      onPress={onPress}
      style={[withBackground ? floatingButtonStyle : styles.plain, containerStyle]}
    >
      <Icon name="all-categories" size={33} color={Colors.accentPrimary500} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  plain: { width: 40, height: '100%', justifyContent: 'center' },
});
