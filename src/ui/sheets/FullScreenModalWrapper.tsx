import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MEDIUM_BORDER_RADIUS, WINDOW_HEIGHT } from '@/platform/constants';
import { CloseButton } from '../buttons/CloseButton';
import { generateTestID } from '../generateTestID';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';
import { ModalHandle } from './ModalHandle';

interface HeaderProps {
  onBottomSheetClose?: () => void;
  backgroundColor?: string;
  /** The header overlays the content instead of taking space above it. */
  isHeaderTransparent?: boolean;
  isCloseButtonHidden?: boolean;
  isHandleShown?: boolean;
  style?: StyleProp<ViewStyle>;
}

export interface FullScreenModalWrapperProps extends Omit<HeaderProps, 'style'> {
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function FullScreenModalWrapper({
  children,
  contentStyle,
  ...header
}: FullScreenModalWrapperProps) {
  const { backgroundColor } = header;
  return (
    <View
      style={[styles.sheet, { backgroundColor: backgroundColor || Colors.backgroundPrimary10 }]}
    >
      <View
        {...generateTestID('container')}
        style={[Styles.flex1, { backgroundColor: Colors.backgroundPrimary10 }]}
      >
        <View
          style={[
            Styles.fullWidth,
            Styles.flex1,
            contentStyle,
            backgroundColor ? { backgroundColor } : undefined,
          ]}
        >
          <Header {...header} />
          {children}
        </View>
      </View>
    </View>
  );
}

export function Header({
  onBottomSheetClose,
  backgroundColor,
  isHeaderTransparent = false,
  isCloseButtonHidden = false,
  isHandleShown = true,
  style,
}: HeaderProps) {
  const { top } = useSafeAreaInsets();
  const solidColor = backgroundColor || Colors.backgroundPrimary50;
  return (
    <View
      style={[
        styles.header,
        isHeaderTransparent && styles.floating,
        {
          paddingTop: top,
          backgroundColor: isHeaderTransparent ? Colors.transparent : solidColor,
        },
        style,
      ]}
    >
      <View style={styles.side} />
      <View style={[Styles.flex1, Styles.alignCenter]}>
        {isHandleShown && <ModalHandle marginBottom={vp(15)} />}
      </View>
      <View style={styles.side}>
        {!isCloseButtonHidden && <CloseButton onPress={onBottomSheetClose} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    height: WINDOW_HEIGHT,
    // An iPhone's modal is shorter than the window.
    maxHeight: '100%',
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    overflow: 'hidden',
  },
  header: { ...Styles.rowBetweenCenterItems, paddingHorizontal: vp(15), zIndex: 2 },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
  side: { width: 45 },
});
