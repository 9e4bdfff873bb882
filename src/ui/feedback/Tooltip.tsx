import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import {
  type DimensionValue,
  Modal,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { Touchable } from '../buttons/Touchable';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { type Measures, placeTooltip } from './placeTooltip';

interface TooltipProps {
  /** The anchor that the bubble points at. */
  children: ReactNode;
  tooltipText?: string;
  visible: boolean;
  /** Called on any tap, and by Android's back button, while the bubble shows; the parent clears `visible`. */
  onClose?: () => void;
  width?: number;
  height?: DimensionValue;
  backgroundColor?: string;
  pointerColor?: string;
  pointerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  withPointer?: boolean;
}

/** Every card of a list has a tooltip, so the bubble is only mounted once it is needed. */
export function Tooltip({ children, ...bubble }: TooltipProps) {
  const anchor = useRef<ViewInstance>(null);
  const [wasVisible, setWasVisible] = useState(bubble.visible);
  if (bubble.visible && !wasVisible) setWasVisible(true);
  if (!bubble.tooltipText) return children;
  return (
    <>
      <View ref={anchor} collapsable={false}>
        {children}
      </View>
      {wasVisible && <Bubble {...bubble} anchor={anchor} />}
    </>
  );
}

interface BubbleProps extends Omit<TooltipProps, 'children'> {
  anchor: RefObject<ViewInstance | null>;
}

function Bubble({
  anchor,
  tooltipText,
  visible,
  onClose,
  width,
  height,
  backgroundColor,
  pointerColor,
  pointerStyle,
  containerStyle,
  textStyle,
  withPointer = true,
}: BubbleProps) {
  const isMotionReduced = useReducedMotion();
  const [measures, setMeasures] = useState<Measures>();

  useEffect(() => {
    if (!visible) return;
    anchor.current?.measureInWindow((x, y, anchorWidth, anchorHeight) =>
      setMeasures({ x, y, width: anchorWidth, height: anchorHeight }),
    );
  }, [visible, anchor]);

  const bubbleColor = backgroundColor || Colors.supportSecondary700;
  // If the anchor cannot be measured, the bubble is centred on the screen.
  const isPlaced = measures && Object.values(measures).every(Boolean);
  const place = isPlaced && placeTooltip(measures, { width, height, withPointer });

  return (
    <Modal
      visible={visible}
      animationType={isMotionReduced ? 'none' : 'fade'}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <Touchable
        activeOpacity={1}
        onPress={onClose}
        style={[Styles.flexCenterContent, styles.cover]}
      >
        <View
          style={[
            styles.bubble,
            { width, height, backgroundColor: bubbleColor },
            place && [styles.placed, place.tooltipStyle],
            containerStyle,
          ]}
        >
          <Text style={[styles.text, { color: Colors.backgroundPrimary50 }, textStyle]}>
            {tooltipText}
          </Text>
        </View>
        {place && (
          <View style={[styles.placed, place.triangle]}>
            <Triangle
              isDown={place.pastMiddleLine}
              style={[{ borderBottomColor: pointerColor || bubbleColor }, pointerStyle]}
            />
          </View>
        )}
      </Touchable>
    </Modal>
  );
}

interface TriangleProps {
  isDown?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Triangle({ isDown = false, style }: TriangleProps) {
  return <View style={[styles.triangle, style, isDown && { transform: [{ rotate: '180deg' }] }]} />;
}

const styles = StyleSheet.create({
  cover: { outlineStyle: 'solid', outlineWidth: 0 },
  placed: { position: 'absolute' },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: vp(4),
    padding: vp(6),
  },
  text: { ...Typography.support, textAlign: 'center' },
  triangle: {
    width: 0,
    height: 0,
    borderStyle: 'solid',
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderBottomWidth: 15,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: 'white',
  },
});
