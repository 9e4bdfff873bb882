import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { useText } from '@/i18n/useText';
import { IS_IOS } from '@/platform/constants';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { generateTestID } from '../generateTestID';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { Touchable } from './Touchable';

interface CartButtonProps {
  /** The number of units in the cart. */
  quantity?: number | string;
  onPress?: (event: GestureResponderEvent) => void;
  activeOpacity?: number;
  size?: number;
  disabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  touchAreaStyle?: StyleProp<ViewStyle>;
}

/** The bag icon with the cart's quantity, used in the tab bar and on sheets. */
export function CartButton({
  quantity,
  onPress,
  activeOpacity = 1,
  size = vp(25),
  disabled = false,
  buttonStyle,
  touchAreaStyle,
}: CartButtonProps) {
  const t = useText();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const units = Number(quantity) || 0;
  const label = t('Cart');
  const color = units ? Colors.accentSecondary300 : Colors.white;
  return (
    <View {...generateTestID('shopping-cart-button')}>
      <Touchable
        accessibilityLabel={units ? `${label}, ${quantity}` : label}
        onPress={onPress}
        activeOpacity={activeOpacity}
        disabled={disabled}
        style={[styles.touchArea, touchAreaStyle]}
      >
        <View style={[Styles.centerContent, styles.button, buttonStyle]}>
          <View style={Styles.alignCenter}>
            <View>
              <Icon name="tabbar-bag" size={size} color={color} />
              {isPlus && (
                <View style={styles.plusMark}>
                  <Icon name="super-tovu" size={size / 1.8} color={color} />
                </View>
              )}
              {units !== 0 && (
                <View
                  style={[
                    styles.bubble,
                    { left: units >= 100 ? 4 : 12, backgroundColor: Colors.accentSecondary300 },
                  ]}
                >
                  <Text
                    {...generateTestID('shopping-cart-icon-quantity')}
                    style={[
                      Typography.support,
                      Styles.centerText,
                      { color: Colors.backgroundPrimary50 },
                    ]}
                  >
                    {quantity}
                  </Text>
                </View>
              )}
            </View>
            <Text
              {...generateTestID('nav-tab-bar-item-label-CartScreen')}
              style={[Typography.support, Styles.marginTop6, { color }]}
            >
              {label}
            </Text>
          </View>
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  touchArea: { width: vp(63), height: vp(58) },
  button: {
    flex: 1,
    shadowColor: Colors.supportSecondary700,
    ...(IS_IOS && {
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.22,
      shadowRadius: 2.22,
    }),
  },
  plusMark: { position: 'absolute', left: -11 },
  bubble: {
    position: 'absolute',
    top: -4,
    minWidth: 16,
    paddingVertical: 1,
    paddingHorizontal: 2,
    borderRadius: 4,
  },
});
