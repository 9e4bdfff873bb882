import { type StyleProp, View, type ViewStyle } from 'react-native';

interface TapLayerProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Catches taps outside a sheet or dialog. It gives no press feedback and is hidden from keyboards
 * and screen readers, whose users have the close button, Escape and the back gesture.
 */
export function TapLayer({ onPress, style }: TapLayerProps) {
  return (
    <View
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => onPress?.()}
      style={style}
    />
  );
}
