import { type StyleProp, View, type ViewStyle } from 'react-native';

interface TapLayerProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Takes the taps beside a sheet or dialog, without a sign and out of reach of keys and screen
 * readers: who cannot tap there closes it with its button, Escape or the back gesture.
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
