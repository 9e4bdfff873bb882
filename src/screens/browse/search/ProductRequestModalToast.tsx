import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Toast } from '@/ui';
import { Typography, useTheme, vp } from '@/ui/theme';

const AUTO_CLOSE_MS = 5000;

interface ProductRequestModalToastProps {
  visible: boolean;
  text: string;
  onClosePress: () => void;
  style?: StyleProp<ViewStyle>;
}

const useProductRequestModalToastColors = () => ({
  toastBackgroundColor: useTheme().colors.supportPrimary50,
});

export function ProductRequestModalToast({
  visible,
  text,
  onClosePress,
  style,
}: ProductRequestModalToastProps) {
  const { toastBackgroundColor } = useProductRequestModalToastColors();
  return (
    <Toast
      visible={visible}
      text={text}
      iconName="successful"
      shouldShowX
      autoClose
      miliseconds={AUTO_CLOSE_MS}
      handleClose={onClosePress}
      textStyle={Typography.body1}
      containerStyle={{ backgroundColor: toastBackgroundColor }}
      style={[styles.floating, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Covers the "no results" notice exactly, which would otherwise show as a rim.
  floating: { position: 'absolute', zIndex: 1, paddingTop: vp(22), paddingHorizontal: vp(17) },
});
