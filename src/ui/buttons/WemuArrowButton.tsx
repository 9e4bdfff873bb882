/*
 * Shows an arrow button that can spring into view once. The scale lives in a shared value, which
 * an effect sends to full size after mounting.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useText } from '@/i18n/useText';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Touchable } from './Touchable';

const SIZE = 65;
/**
 * An arrow one third of the shape's size, placed one third from the top and left, leaves a third
 * on the other sides and so sits in the centre.
 */
const ARROW_SIZE = SIZE / 3;

interface WemuArrowButtonProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Springs from half to full size when the button first shows. */
  animated?: boolean;
  accessibilityLabel?: string;
}

/** An arrow on the brand's egg shape. */
export function WemuArrowButton({
  onPress,
  style,
  animated = false,
  accessibilityLabel,
}: WemuArrowButtonProps) {
  const t = useText();
  // Keeps the first value of `animated`, so switching it on later neither shrinks the visible
  // button to half size nor starts the spring.
  const [springsIn] = useState(animated);
  const scale = useSharedValue(springsIn ? 0.5 : 1);
  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }), [scale]);
  useEffect(() => {
    if (springsIn) scale.set(withSpring(1));
  }, [springsIn, scale]);

  return (
    <Animated.View style={animated && scaled}>
      <Touchable accessibilityLabel={accessibilityLabel ?? t('Go to next step')} onPress={onPress}>
        <View testID="main-shape-icon" style={[styles.box, style]}>
          <Icon name="main-shape" size={SIZE} color={Colors.accentPrimary500} />
          <Icon
            name="arrow-right"
            size={ARROW_SIZE}
            color={Colors.accentSecondary400}
            style={styles.arrow}
          />
        </View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE },
  arrow: { position: 'absolute', top: ARROW_SIZE, left: ARROW_SIZE },
});
