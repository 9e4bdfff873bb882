import { type ComponentProps, type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { initialWindowMetrics, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStableCallback } from '@/lib/useStableCallback';
import { IS_ANDROID, IS_IOS, MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { keepPullAtTop } from '@/platform/scrolling/pullAtTop';
import { GENERAL_BUTTON_HEIGHT } from '../buttons/GeneralButton';
import { generateTestID } from '../generateTestID';
import { AfterAnimationFrame } from '../layout/AfterAnimationFrame';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';
import type { BackdropHandle } from './Backdrop';
import { BackdropContainer } from './BackdropContainer';
import {
  CartButtonRoom,
  FloatingCartButton,
  IS_CART_BUTTON_BELOW_LIST,
} from './listSheet/FloatingCartButton';
import { SheetList, type SheetListProps } from './listSheet/SheetList';
import { SheetDragContext } from './listSheet/SheetScrollable';
import { SheetTabs, type TabListConfig } from './listSheet/SheetTabs';
import { useDelayedRemoval } from './listSheet/useDelayedRemoval';
import { MIN_SHEET_SCALE, useSheetDrag } from './listSheet/useSheetDrag';
import { ModalHeader, type ModalHeaderProps } from './ModalHeader';

/** Between the footer and the list, and again between the list and its last row. */
const FOOTER_GAP = vp(8);

type HeaderProps = Omit<
  ModalHeaderProps,
  'animatedValue' | 'customLeftButton' | 'headerPanGestureEvent'
>;

export interface SheetFrameProps extends HeaderProps {
  /** Called by the backdrop, the close button, Android's back button and a drag down. */
  onClose?: () => void;
  fullScreen?: boolean;
  /** The style of the sheet itself; may be animated. */
  contentContainerStyle?: ComponentProps<typeof Animated.View>['style'];
  minScale?: number;
  /** Only the body stops following a drag; the header still does. */
  disableSwipeToClose?: boolean;
  withKeyboardAvoidingView?: boolean;
  hideHeader?: boolean;
  customHeader?: ReactNode;
  headerLeftButton?: ReactNode;
  /** The style of the footer and of the cart button. */
  floatingButtonPropStyle?: StyleProp<ViewStyle>;
  onCartButtonPress?: () => void;
  cartButtonStyle?: StyleProp<ViewStyle>;
}

export interface FlatListModalWrapperProps<Item> extends SheetFrameProps, SheetListProps<Item> {
  /** Replaces the safe area under the list, unless it is 0 or there is a footer. */
  bottomPadding?: number;
  TabListConfig?: TabListConfig<Item>;
  /** Stays below the list. */
  renderFooter?: () => ReactNode;
}

/**
 * A sheet around a list; `Sheet` is for any other content. It does not remove its route: `onClose`
 * has to.
 */
export function FlatListModalWrapper<Item = ReactNode>({
  onClose,
  fullScreen = false,
  backgroundColor = Colors.backgroundPrimary10,
  contentContainerStyle,
  minScale,
  disableSwipeToClose = false,
  withKeyboardAvoidingView = false,
  hideHeader = false,
  customHeader,
  headerTitle,
  hideHandle,
  isHeaderTransparent,
  isCloseButtonHidden,
  showBackButton,
  onGoBack,
  headerAnimThreshold,
  headerLeftButton,
  headerPosition,
  headerTitleStyle,
  headerContainerStyle,
  bottomPadding,
  TabListConfig: tabConfig,
  renderFooter,
  floatingButtonPropStyle,
  onCartButtonPress,
  cartButtonStyle,
  ...list
}: FlatListModalWrapperProps<Item>) {
  const insets = useSafeAreaInsets();
  const backdrop = useRef<BackdropHandle>(null);
  const close = useStableCallback(() => onClose?.());
  useScreenFocusedAndroidBackPress(close);
  useDelayedRemoval(IS_ANDROID && !fullScreen, () => backdrop.current?.setVisible(false));

  const canDragBody = tabConfig?.isTabList ? tabConfig.isTabHeaderAtTop : !disableSwipeToClose;
  const { bodyDrag, headerDrag, contentOffset, sheetStyle, scaleStyle } = useSheetDrag({
    onClose: close,
    isBodyDragEnabled: IS_IOS && Boolean(canDragBody),
    minScale: minScale || MIN_SHEET_SCALE,
  });

  const safeBottom = Math.max(vp(16), insets.bottom);
  const endRoom = renderFooter ? FOOTER_GAP : bottomPadding || safeBottom;
  const isCartButtonBelow = IS_CART_BUTTON_BELOW_LIST && !renderFooter;
  const cartButtonRoom = onCartButtonPress && !isCartButtonBelow ? vp(renderFooter ? 80 : 100) : 0;
  // At its usual height, the cart button would overlap a footer raised by the home indicator.
  const aboveFooter = { bottom: safeBottom + GENERAL_BUTTON_HEIGHT + vp(10) };

  const header = customHeader ?? (
    <ModalHeader
      {...{ headerTitle, headerAnimThreshold, headerPosition, headerTitleStyle }}
      {...{ hideHandle, isHeaderTransparent, backgroundColor, headerContainerStyle }}
      {...{ showBackButton, onGoBack, isCloseButtonHidden }}
      onClose={close}
      customLeftButton={headerLeftButton}
      animatedValue={contentOffset}
      headerPanGestureEvent={headerDrag}
    />
  );
  const footer = renderFooter && (
    <Animated.View
      style={[
        styles.footer,
        { paddingBottom: safeBottom, backgroundColor },
        floatingButtonPropStyle,
        scaleStyle,
      ]}
    >
      {renderFooter()}
    </Animated.View>
  );
  const body =
    tabConfig?.isTabList && tabConfig.tabs ? (
      <SheetTabs {...tabConfig} tabs={tabConfig.tabs} contentOffset={contentOffset} />
    ) : (
      <AfterAnimationFrame skip={IS_IOS}>
        <SheetList
          {...list}
          contentOffset={contentOffset}
          paddingBottom={endRoom + cartButtonRoom}
        />
      </AfterAnimationFrame>
    );

  return (
    <>
      <BackdropContainer ref={backdrop} onPress={close} isTransparent={fullScreen} />
      <View
        ref={IS_IOS ? keepPullAtTop : undefined}
        {...generateTestID('dismissable-modal-scrollview-container')}
        // An iPhone presents the whole screen below its status bar.
        style={[styles.container, IS_ANDROID && { marginTop: insets.top }]}
      >
        <KeyboardAvoidingView
          enabled={withKeyboardAvoidingView}
          // The window's inset: inside an iPhone's modal `insets.top` is 0.
          keyboardVerticalOffset={initialWindowMetrics?.insets.top}
          style={styles.container}
        >
          <GestureDetector gesture={bodyDrag}>
            <Animated.View
              {...generateTestID('dismissable-modal-bottom-sheet-container')}
              onAccessibilityEscape={close}
              style={[
                styles.sheet,
                fullScreen && Styles.flex1,
                sheetStyle,
                { backgroundColor },
                contentContainerStyle,
              ]}
            >
              {!hideHeader && header}
              {onCartButtonPress && (
                <FloatingCartButton
                  onPress={onCartButtonPress}
                  floatingButtonStyle={scaleStyle}
                  floatingButtonPropStyle={floatingButtonPropStyle}
                  cartButtonStyle={[
                    renderFooter && aboveFooter,
                    cartButtonStyle,
                    isCartButtonBelow && { bottom: safeBottom },
                  ]}
                />
              )}
              <SheetDragContext value={IS_IOS ? bodyDrag : undefined}>
                {/* The Tab key reaches the way on before a hundred products, but after a form. */}
                {footer && onCartButtonPress ? (
                  <View style={[styles.footerFirst, fullScreen && Styles.flex1]}>
                    {footer}
                    {body}
                  </View>
                ) : (
                  <>
                    {body}
                    {footer}
                  </>
                )}
              </SheetDragContext>
              {onCartButtonPress && isCartButtonBelow && <CartButtonRoom bottom={safeBottom} />}
            </Animated.View>
          </GestureDetector>
        </KeyboardAvoidingView>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    flexShrink: 1,
    width: '100%',
    borderTopLeftRadius: MEDIUM_BORDER_RADIUS,
    borderTopRightRadius: MEDIUM_BORDER_RADIUS,
    overflow: 'hidden',
  },
  footerFirst: { flexDirection: 'column-reverse', flexShrink: 1 },
  footer: {
    ...Styles.row,
    ...Styles.centerContent,
    // At the bottom already while the list is not rendered yet.
    marginTop: 'auto',
    paddingTop: FOOTER_GAP,
    paddingHorizontal: vp(10),
  },
});
