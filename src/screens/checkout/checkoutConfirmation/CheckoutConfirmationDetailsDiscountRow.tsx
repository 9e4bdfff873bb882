import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconName } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface CheckoutConfirmationDetailsDiscountRowProps {
  visible: boolean;
  leftIcon: IconName;
  middleText: string;
  /** Shown in a pill. */
  rightText?: string | null;
  rightTextBackgroundColor?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

export function CheckoutConfirmationDetailsDiscountRow({
  visible,
  leftIcon,
  middleText,
  rightText,
  rightTextBackgroundColor = Colors.accentPrimary300,
  rightTextStyle,
  containerStyle,
}: CheckoutConfirmationDetailsDiscountRowProps) {
  if (!visible) return null;
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={styles.badge}>
        <Icon name={leftIcon} />
      </View>
      <Text adjustsFontSizeToFit numberOfLines={2} style={styles.text}>
        {middleText}
      </Text>
      {Boolean(rightText) && (
        <View style={[styles.pill, { backgroundColor: rightTextBackgroundColor }]}>
          <Text adjustsFontSizeToFit numberOfLines={1} style={[Typography.label1, rightTextStyle]}>
            {rightText}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, minHeight: vp(64) },
  badge: {
    ...Styles.centerContent,
    width: vp(42),
    height: vp(42),
    marginRight: vp(16),
    borderRadius: vp(21),
    backgroundColor: Colors.supportPrimary50,
  },
  text: { ...Typography.h2, flex: 1, color: Colors.supportPrimary400 },
  pill: {
    justifyContent: 'center',
    maxWidth: '50%',
    height: vp(32),
    marginLeft: vp(8),
    paddingHorizontal: vp(10),
    borderRadius: vp(8),
  },
});
