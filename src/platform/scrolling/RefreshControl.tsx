import { useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { keepPullAtTop } from './pullAtTop';

const PULL_TO_REFRESH_PX = 100;
const SPINNER_TRAVEL_PX = 40;

/** Pull to refresh, which `react-native-web` lacks. The scroll view passes itself as `children`. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  colors,
  progressViewOffset = 0,
  children,
}: RefreshControlProps) {
  const list = useRef<Element | null>(null);
  const progress = useSharedValue(0);
  const startedAtTop = useSharedValue(false);

  const pan = usePanGesture({
    enabled,
    runOnJS: true,
    activeOffsetY: 10,
    failOffsetX: [-10, 10],
    onBegin: () => startedAtTop.set(list.current?.scrollTop === 0),
    onUpdate: ({ translationY }) =>
      progress.set(startedAtTop.get() ? Math.min(1, translationY / PULL_TO_REFRESH_PX) : 0),
    onDeactivate: () => {
      if (progress.get() >= 1 && !refreshing) void onRefresh?.();
      progress.set(0);
    },
  });
  const spinnerStyle = useAnimatedStyle(() => {
    const shown = refreshing ? 1 : progress.get();
    return { opacity: shown, transform: [{ translateY: shown * SPINNER_TRAVEL_PX }] };
  }, [refreshing, progress]);
  const attachList = (parent: unknown) => {
    list.current = (parent as HTMLElement | null)?.firstElementChild ?? null;
    return keepPullAtTop(parent);
  };

  return (
    <GestureDetector gesture={pan}>
      <View style={styles.fill}>
        <View ref={attachList} style={styles.fill}>
          {children}
        </View>
        <Animated.View
          aria-hidden={!refreshing}
          style={[styles.spinner, { top: progressViewOffset }, spinnerStyle]}
        >
          <ActivityIndicator color={tintColor ?? colors?.[0]} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 8,
    borderRadius: 18,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
    pointerEvents: 'none',
  },
});
