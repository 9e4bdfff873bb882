import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { Easing, linear } from 'react-native-reanimated';
import { useTransitionStyle } from './useTransitionStyle';

const DURATION_MS = 200;
const CURVE_STEPS = 20;

// Style transitions have no elastic curve of their own, so it is given as points.
const elastic = Easing.elastic(1.5);
const ELASTIC = linear(
  ...Array.from({ length: CURVE_STEPS + 1 }, (_, step) => elastic(step / CURVE_STEPS)),
);

export interface CollapseViewHandle {
  extend: () => void;
  collapse: () => void;
}

interface CollapseViewProps {
  ref?: Ref<CollapseViewHandle>;
  style?: StyleProp<ViewStyle>;
  renderHeader: (isExpanded: boolean, collapse: () => void, extend: () => void) => ReactNode;
  defaultExpanded?: boolean;
  children?: ReactNode;
}

/** A header with children that are rendered only while expanded. Height changes are animated. */
export function CollapseView({
  ref,
  style,
  renderHeader,
  defaultExpanded = false,
  children,
}: CollapseViewProps) {
  const [isExpanded, setIsExpanded] = useState(defaultExpanded);
  const [height, setHeight] = useState<number>();
  const transition = useTransitionStyle('height', DURATION_MS, ELASTIC);
  const extend = () => setIsExpanded(true);
  const collapse = () => setIsExpanded(false);
  useImperativeHandle(ref, () => ({ extend, collapse }));

  const followContent = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In the browser a covered screen is laid out at 0 by 0.
    if (layout.width > 0) setHeight(layout.height);
  };

  return (
    <View style={[styles.column, style]}>
      <Animated.View style={[styles.column, { height }, transition]}>
        <View onLayout={followContent} style={height !== undefined && styles.measuredContent}>
          {renderHeader(isExpanded, collapse, extend)}
          {isExpanded && children}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', overflow: 'hidden' },
  // Absolute, so that the content keeps its natural height while the box catches up.
  measuredContent: { position: 'absolute', top: 0, left: 0, right: 0 },
});
