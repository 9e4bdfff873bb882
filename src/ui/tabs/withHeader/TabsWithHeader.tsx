import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { WINDOW_WIDTH } from '@/platform/constants';
import { Colors } from '../../theme/colors';
import { CollapsingPage, type TabDescriptor } from './CollapsingPage';
import { TAB_BAR_HEIGHT, UnderlinedTabBar } from './UnderlinedTabBar';

export interface TabsWithHeaderProps<Item> {
  header?: () => ReactNode;
  tabs: readonly TabDescriptor<Item>[];
  /** Ends every page. */
  Footer?: ComponentType | ReactElement;
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  /** How much of the header stays when a page is scrolled. */
  minHeaderHeight?: number;
  /** Receives the current page's scroll offset, negated. */
  contentOffset?: SharedValue<number>;
}

/** Pages side by side under one header, which scrolling any of them pushes up. */
export function TabsWithHeader<Item>({
  header,
  tabs,
  Footer,
  style,
  tabStyle,
  minHeaderHeight = 0,
  contentOffset,
}: TabsWithHeaderProps<Item>) {
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [current, setCurrent] = useState(0);
  const maxCollapse = Math.max(0, headerHeight - minHeaderHeight);

  const ownOffset = useSharedValue(0);
  const offset = contentOffset ?? ownOffset;
  const collapse = useAnimatedStyle(
    () => ({ transform: [{ translateY: Math.min(0, Math.max(offset.get(), -maxCollapse)) }] }),
    [offset, maxCollapse],
  );

  const isMotionReduced = useReducedMotion();
  const pager = useAnimatedRef<Animated.ScrollView>();
  const position = useSharedValue(0);
  const followPager = useAnimatedScrollHandler(
    (event) => {
      const next = event.contentOffset.x / WINDOW_WIDTH;
      if (Math.round(next) !== Math.round(position.get()))
        scheduleOnRN(setCurrent, Math.round(next));
      position.set(next);
    },
    [position],
  );

  return (
    <View
      style={[styles.container, style]}
      onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
    >
      <Animated.View style={[styles.head, collapse]}>
        <View
          style={styles.header}
          onLayout={(event) => setHeaderHeight(event.nativeEvent.layout.height)}
        >
          {header?.()}
        </View>
        <UnderlinedTabBar
          names={tabs.map(({ name }) => name)}
          current={current}
          position={position}
          onSelect={(index) =>
            pager.current?.scrollTo({ x: index * WINDOW_WIDTH, animated: !isMotionReduced })
          }
          style={tabStyle}
        />
      </Animated.View>
      <Animated.ScrollView
        ref={pager}
        horizontal
        snapToInterval={WINDOW_WIDTH}
        decelerationRate="fast"
        disableIntervalMomentum
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={followPager}
      >
        {tabs.map((tab, index) => (
          <CollapsingPage
            // oxlint-disable-next-line react/no-array-index-key -- two tabs may share a name
            key={`${index}_${tab.name}`}
            tab={tab}
            Footer={Footer}
            isCurrent={index === current}
            contentOffset={offset}
            maxCollapse={maxCollapse}
            height={height}
            paddingTop={headerHeight + TAB_BAR_HEIGHT}
          />
        ))}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  // A drag on the header reaches the page under it, and scrolls that.
  head: {
    position: 'absolute',
    top: 0,
    width: '100%',
    zIndex: 1,
    // Else the page under it shows through between the header and the tab bar.
    backgroundColor: Colors.backgroundPrimary50,
    pointerEvents: 'box-none',
  },
  header: { backgroundColor: Colors.backgroundPrimary50, pointerEvents: 'box-none' },
});
