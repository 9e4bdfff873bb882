import {
  type Insets,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { touchArea } from '@/platform/browser/touchArea';
import { Icon, type IconName } from '../images/Icon';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';

interface IconButtonProps {
  iconName: IconName;
  /** What a screen reader calls the button, which has no text of its own. */
  accessibilityLabel: string;
  onPress?: () => void;
  iconColor?: string;
  iconSize?: number;
  containerStyles?: StyleProp<ViewStyle>;
  hitSlop?: number | Insets;
  testID?: string;
}

export function IconButton({
  iconName,
  accessibilityLabel,
  onPress,
  iconColor,
  iconSize,
  containerStyles,
  hitSlop,
  testID,
}: IconButtonProps) {
  return (
    <View style={[styles.box, containerStyles]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        {...(hitSlop && touchArea(hitSlop))}
        onPress={onPress}
      >
        <Icon name={iconName} color={iconColor} size={iconSize} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...Styles.centerContent, width: vp(20), height: vp(20) },
});
