import { createContext, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { WINDOW_HEIGHT } from '@/platform/constants';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { CartButton } from '../../buttons/CartButton';
import { Colors } from '../../theme/colors';
import { vp } from '../../theme/vp';

const SIZE = vp(56);
/** On a short phone, a floating button would cover much of what can be pressed. */
export const IS_CART_BUTTON_BELOW_LIST = WINDOW_HEIGHT < vp(700);

/** The units in the cart, gifts included. The app provides it: `ui` cannot import the cart. */
export const CartQuantityContext = createContext(0);

/** The room that the list leaves for the button, as long as there is one. */
export const CartButtonRoom = ({ bottom }: { bottom: number }) =>
  use(CartQuantityContext) > 0 && <View style={[styles.room, { height: SIZE + bottom }]} />;

interface FloatingCartButtonProps {
  onPress?: () => void;
  /** The sheet's scale while it is dragged. */
  floatingButtonStyle?: AnimatedStyle<ViewStyle>;
  floatingButtonPropStyle?: StyleProp<ViewStyle>;
  cartButtonStyle?: StyleProp<ViewStyle>;
}

export function FloatingCartButton({
  onPress,
  floatingButtonStyle,
  floatingButtonPropStyle,
  cartButtonStyle,
}: FloatingCartButtonProps) {
  const quantity = use(CartQuantityContext);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  if (quantity === 0 || !onPress) return null;
  const backgroundColor = isPlus ? Colors.brandSecondary200 : Colors.accentSecondary600;
  return (
    <Animated.View
      style={[styles.box, floatingButtonPropStyle, floatingButtonStyle, cartButtonStyle]}
    >
      <CartButton
        quantity={quantity}
        onPress={() => onPress()}
        activeOpacity={0.5}
        touchAreaStyle={styles.touchArea}
        buttonStyle={[styles.halfPill, { backgroundColor }]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Without an edge, the list above would look cut off.
  room: { boxShadow: '0 -4px 16px rgba(13, 41, 100, 0.1)' },
  // Over the list, which follows it.
  box: { position: 'absolute', zIndex: 1, right: 0, bottom: vp(90), width: SIZE, height: SIZE },
  touchArea: { width: SIZE, height: SIZE },
  halfPill: { borderTopLeftRadius: SIZE / 2, borderBottomLeftRadius: SIZE / 2 },
});
