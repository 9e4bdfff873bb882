import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Toast } from '@/ui';
import { Typography, vp } from '@/ui/theme';

interface ProductRequestModalToastProps {
  visible: boolean;
  text: string;
  onClosePress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ProductRequestModalToast({
  visible,
  text,
  onClosePress,
  style,
}: ProductRequestModalToastProps) {
  return (
    <Toast
      kind="success"
      visible={visible}
      text={text}
      shouldShowX
      autoClose
      handleClose={onClosePress}
      textStyle={Typography.body1}
      style={[styles.floating, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Covers the "no results" notice exactly, which would otherwise show as a rim.
  floating: { position: 'absolute', zIndex: 1, paddingTop: vp(22), paddingHorizontal: vp(17) },
});
