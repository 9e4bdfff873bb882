import { type ComponentType, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { generateTestID } from '../generateTestID';
import { Colors, Styles } from '../theme';

const FILL_DURATION_MS = 500;

interface ProgressBarProps {
  /** From 0 to 1. */
  progress: number;
  accessibilityLabel: string;
  filledBackgroundColor?: string;
  unfilledBackgroundColor?: string;
  /** The number of separators: n of them make n + 1 segments. */
  numberOfSegments?: number;
  segmentSpacerColor?: string;
  /** Rendered instead of each default separator. */
  SegmentComponent?: ComponentType<{ index: number; containerWidth: number }>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the filled part. */
  style?: StyleProp<ViewStyle>;
  segmentContainerStyle?: StyleProp<ViewStyle>;
}

export function ProgressBar({
  progress,
  accessibilityLabel,
  filledBackgroundColor = Colors.accentSecondary600,
  unfilledBackgroundColor = Colors.accentPrimary300,
  numberOfSegments = 0,
  segmentSpacerColor = Colors.backgroundPrimary50,
  SegmentComponent,
  containerStyle,
  style,
  segmentContainerStyle,
}: ProgressBarProps) {
  const [trackWidth, setTrackWidth] = useState(0);
  const fraction = Math.min(Math.max(progress || 0, 0), 1);
  const filledWidth = useSharedValue(0);
  const filledStyle = useAnimatedStyle(() => ({ width: filledWidth.get() }), [filledWidth]);

  useEffect(() => {
    filledWidth.set(withTiming(fraction * trackWidth, { duration: FILL_DURATION_MS }));
  }, [filledWidth, fraction, trackWidth]);

  return (
    <View style={[Styles.rowCenterItems, Styles.fullWidth, containerStyle]}>
      <View
        role="progressbar"
        accessibilityLabel={accessibilityLabel}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(fraction * 100)}
        {...generateTestID('progress-bar-container')}
        onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
        style={[styles.track, { backgroundColor: unfilledBackgroundColor }]}
      >
        <Animated.View style={[{ backgroundColor: filledBackgroundColor }, style, filledStyle]} />
        {numberOfSegments > 0 && (
          <View style={[StyleSheet.absoluteFill, styles.separators, segmentContainerStyle]}>
            {Array.from({ length: numberOfSegments }, (_, index) =>
              SegmentComponent ? (
                <SegmentComponent key={index} index={index} containerWidth={trackWidth} />
              ) : (
                <View key={index} style={{ width: 4, backgroundColor: segmentSpacerColor }} />
              ),
            )}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flex: 1, flexDirection: 'row', height: 4, borderRadius: 8, overflow: 'hidden' },
  separators: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
