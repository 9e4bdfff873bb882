import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { BackButton } from '../buttons/BackButton';
import { CloseButton } from '../buttons/CloseButton';
import { generateTestID } from '../generateTestID';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

const TITLE_FADE = { duration: 100, easing: Easing.bezier(0.42, 0, 1, 1) };

export interface ModalHeaderProps {
  /** The content's vertical position: the scroll offset, negated. */
  animatedValue?: SharedValue<number>;
  headerTitle?: string;
  /** The scroll offset beyond which the title shows; 0 shows it from the start. */
  headerAnimThreshold?: number;
  /** Floats over the content, and turns solid when its title shows. */
  isHeaderTransparent?: boolean;
  backgroundColor?: string;
  hideHandle?: boolean;
  showBackButton?: boolean;
  onGoBack?: () => void;
  customLeftButton?: ReactNode;
  isCloseButtonHidden?: boolean;
  onClose?: () => void;
  /** "left" has no room for a back or left button. */
  headerPosition?: 'center' | 'left';
  headerPanGestureEvent?: PanGesture;
  headerTitleStyle?: StyleProp<TextStyle>;
  headerContainerStyle?: StyleProp<ViewStyle>;
}

export function ModalHeader({
  animatedValue,
  headerTitle,
  headerAnimThreshold = 35,
  isHeaderTransparent = false,
  backgroundColor = Colors.backgroundPrimary10,
  hideHandle = false,
  showBackButton = false,
  onGoBack,
  customLeftButton,
  isCloseButtonHidden = false,
  onClose,
  headerPosition = 'center',
  headerPanGestureEvent,
  headerTitleStyle,
  headerContainerStyle,
}: ModalHeaderProps) {
  const isCentered = headerPosition === 'center';
  const hasTitle = Boolean(headerTitle);
  const { transparent } = Colors;

  const isScrolled = useDerivedValue(
    () => -(animatedValue?.get() ?? 0) > headerAnimThreshold,
    [animatedValue, headerAnimThreshold],
  );
  const background = useAnimatedStyle(() => {
    const isSolid = !isHeaderTransparent || (hasTitle && isScrolled.get());
    return { backgroundColor: isSolid ? backgroundColor : transparent };
  }, [isHeaderTransparent, hasTitle, isScrolled, backgroundColor, transparent]);
  const titleFade = useAnimatedStyle(
    () => ({
      opacity: headerAnimThreshold === 0 ? 1 : withTiming(isScrolled.get() ? 1 : 0, TITLE_FADE),
    }),
    [headerAnimThreshold, isScrolled],
  );

  const header = (
    <Animated.View
      style={[
        styles.header,
        isHeaderTransparent && styles.floating,
        headerContainerStyle,
        animatedValue && background,
      ]}
    >
      {isCentered && (
        <View style={styles.slot}>
          {showBackButton ? (
            <BackButton onPress={onGoBack} containerStyle={Styles.squareSize40} />
          ) : (
            customLeftButton
          )}
        </View>
      )}
      <View style={[Styles.flex1, isCentered ? Styles.alignCenter : styles.leftAligned]}>
        {!hideHandle && <View {...generateTestID('bottom-sheet-handle')} style={styles.handle} />}
        {hasTitle && (
          <Animated.View style={[Styles.fullWidth, titleFade]}>
            <Text
              adjustsFontSizeToFit
              role="heading"
              numberOfLines={1}
              style={[Typography.hero2, isCentered && Styles.centerText, headerTitleStyle]}
            >
              {headerTitle}
            </Text>
          </Animated.View>
        )}
      </View>
      <View style={styles.slot}>
        {!isCloseButtonHidden && (
          <CloseButton onPress={onClose} iconColor={Colors.accentSecondary10} />
        )}
      </View>
    </Animated.View>
  );
  if (!headerPanGestureEvent) return header;
  return <GestureDetector gesture={headerPanGestureEvent}>{header}</GestureDetector>;
}

const styles = StyleSheet.create({
  header: {
    ...Styles.rowBetweenCenterItems,
    gap: vp(6),
    paddingHorizontal: 5,
    paddingTop: 15,
    paddingBottom: 3,
    zIndex: 2,
  },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
  slot: { width: 45 },
  // With the header's own padding, the title lines up with content that is inset by 16.
  leftAligned: { paddingLeft: vp(16) - 5 },
  handle: {
    width: 75,
    height: 4,
    borderRadius: 5,
    marginTop: vp(6),
    marginBottom: vp(9),
    backgroundColor: Colors.supportPrimary400,
  },
});
