import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { CloseButton } from '../buttons/CloseButton';
import { generateTestID } from '../generateTestID';
import { TapLayer } from '../layout/TapLayer';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { ModalHandle } from './ModalHandle';

export interface PartialScreenModalWrapperProps {
  onBottomSheetClose?: () => void;
  contentStyle?: StyleProp<ViewStyle>;
  /** The height of the strip through which the screen behind stays visible. */
  paddingTop?: number;
  /** The header overlays the content instead of taking space above it. */
  isHeaderTransparent?: boolean;
  isCloseButtonHidden?: boolean;
  isHandleShown?: boolean;
  headerTitle?: string;
  headerTitleContainerStyle?: StyleProp<ViewStyle>;
  headerTitleStyle?: StyleProp<TextStyle>;
  closeButtonStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function PartialScreenModalWrapper({
  onBottomSheetClose,
  contentStyle,
  paddingTop,
  isHeaderTransparent = true,
  isCloseButtonHidden = false,
  isHandleShown = true,
  headerTitle,
  headerTitleContainerStyle,
  headerTitleStyle,
  closeButtonStyle,
  children,
}: PartialScreenModalWrapperProps) {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <TapLayer onPress={onBottomSheetClose} style={{ height: paddingTop ?? top + 20 }} />
      <View
        {...generateTestID('container')}
        style={[styles.sheet, { backgroundColor: Colors.backgroundPrimary50 }, contentStyle]}
      >
        <View style={[styles.header, isHeaderTransparent && styles.floating]}>
          <View style={styles.side} />
          <View style={[Styles.flex1, Styles.alignCenter]}>
            {isHandleShown && <ModalHandle marginBottom={vp(9)} />}
            {Boolean(headerTitle) && (
              <View style={[styles.title, headerTitleContainerStyle]}>
                <Text style={[Typography.hero2, Styles.centerText, headerTitleStyle]}>
                  {headerTitle}
                </Text>
              </View>
            )}
          </View>
          <View style={styles.side}>
            {!isCloseButtonHidden && (
              <CloseButton onPress={onBottomSheetClose} style={closeButtonStyle} />
            )}
          </View>
        </View>
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    overflow: 'hidden',
  },
  header: {
    ...Styles.rowBetweenCenterItems,
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    paddingHorizontal: vp(15),
    paddingTop: vp(15),
    zIndex: 2,
  },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
  title: { paddingBottom: vp(15) },
  side: { width: 45 },
});
