import { Fragment, type RefObject, memo, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  type PressableInstance,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated, {
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedStyle,
  useReducedMotion,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/useStableCallback';
import { generateTestID } from '../generateTestID';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { type TabItem, tabKey, useTabBar } from './TabBarContext';
import { TabBarItem } from './TabBarItem';

interface TabBarProps {
  /** Applied to the indicator, a vertically centred pill as wide as the selected tab. */
  indicatorStyle?: StyleProp<ViewStyle>;
  /** By how much the indicator is narrower than its tab, at each end. */
  indicatorInsets?: number;
  /** The margin on both sides of each tab. */
  innerSpacing?: number;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  containerWidth?: number;
  backgroundColor?: string;
  height?: number;
  /** Keeps the selected tab in the middle of the bar, as far as there are tabs on both sides. */
  centerSelected?: boolean;
  testID?: string;
}

const ARROWS: Partial<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

export function PageTabBar({
  indicatorStyle,
  indicatorInsets = 0,
  innerSpacing = 0,
  labelStyle,
  containerStyle,
  containerWidth,
  backgroundColor = Colors.backgroundPrimary50,
  height = 48,
  centerSelected = false,
  testID,
}: TabBarProps) {
  const tabBar = useTabBar();
  const { items, initialIndex, currentPage, targetPage } = tabBar;
  const width = containerWidth ?? tabBar.containerWidth;
  const isMotionReduced = useReducedMotion();
  const [selected, setSelected] = useState(initialIndex);
  const [frames, setFrames] = useState<Partial<Record<number, LayoutRectangle>>>({});
  const bar = useAnimatedRef<Animated.ScrollView>();
  const tabs = useRef<(PressableInstance | null)[]>([]);

  useAnimatedReaction(
    () => currentPage.get(),
    (index, previousIndex) => {
      const frame = frames[index];
      const isTabChange = previousIndex !== null && previousIndex !== index;
      if (centerSelected && frame) {
        const middle = frame.x + frame.width / 2;
        scrollTo(bar, Math.max(0, middle - width / 2), 0, isTabChange && !isMotionReduced);
      }
      if (index !== previousIndex) scheduleOnRN(setSelected, index);
    },
    [currentPage, frames, centerSelected, width, isMotionReduced],
  );

  const indicatorPosition = useAnimatedStyle(() => {
    const page = targetPage.get();
    const from = frames[Math.floor(page)];
    const to = frames[Math.ceil(page)];
    if (!from || !to) return { opacity: 0 };
    const progress = page - Math.floor(page);
    return {
      opacity: 1,
      width: from.width + (to.width - from.width) * progress - 2 * indicatorInsets,
      transform: [{ translateX: from.x + (to.x - from.x) * progress + indicatorInsets }],
    };
  }, [targetPage, frames, indicatorInsets]);

  const setFrame = useStableCallback((index: number, frame: LayoutRectangle) =>
    setFrames((known) => ({ ...known, [index]: frame })),
  );

  const moveByArrow: ViewProps['onKeyDown'] = ({ nativeEvent }) => {
    const step = ARROWS[nativeEvent.key];
    const next = step && tabs.current[selected + step];
    if (!next) return;
    next.focus();
    items[selected + step]?.onPress?.(selected + step);
    tabBar.setCurrentIndex(selected + step);
  };

  return (
    <Animated.ScrollView
      ref={bar}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="tablist"
      onKeyDown={moveByArrow}
      {...(testID && generateTestID(testID))}
      style={[styles.bar, { width, height, backgroundColor }]}
      contentContainerStyle={[Styles.rowCenterItems, containerStyle]}
    >
      <Animated.View style={[styles.indicatorBox, indicatorPosition]}>
        <View style={[styles.indicator, indicatorStyle]} />
      </Animated.View>
      {/* The browser reports no tab that only moves, so all are measured again when one comes or goes. */}
      <Fragment key={items.map(({ label }) => label).join()}>
        {items.map((item, index) => (
          <MeasuredTab
            {...item}
            key={tabKey(item)}
            index={index}
            isSelected={index === selected}
            labelStyle={labelStyle}
            innerSpacing={innerSpacing}
            tabsRef={tabs}
            onFrame={setFrame}
          />
        ))}
      </Fragment>
    </Animated.ScrollView>
  );
}

interface MeasuredTabProps extends Omit<TabItem, 'key'>, Pick<TabBarProps, 'labelStyle'> {
  index: number;
  isSelected: boolean;
  innerSpacing: number;
  tabsRef: RefObject<(PressableInstance | null)[]>;
  onFrame: (index: number, frame: LayoutRectangle) => void;
}

/** Memoised: a bar may have a hundred tabs, and its selection changes in the middle of a scroll. */
const MeasuredTab = memo(function MeasuredTab({
  innerSpacing,
  tabsRef,
  onFrame,
  style,
  ...item
}: MeasuredTabProps) {
  return (
    <TabBarItem
      {...item}
      ref={(tab) => {
        tabsRef.current[item.index] = tab;
      }}
      style={[{ marginHorizontal: innerSpacing }, style]}
      onLayout={({ nativeEvent }) => onFrame(item.index, nativeEvent.layout)}
    />
  );
});

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  indicatorBox: { position: 'absolute', left: 0, top: 0, bottom: 0, justifyContent: 'center' },
  indicator: { height: 28, borderRadius: 16, backgroundColor: Colors.accentSecondary100 },
});
