import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useTabBar } from './TabBarContext';

interface TabPageProps {
  index: number;
  children?: ReactNode;
}

/** A page fills its parent while its tab is selected; in a carousel it slides with its neighbours. */
export function TabPage({ index, children }: TabPageProps) {
  const { asCarousel, currentPage, targetPage, pageWidth } = useTabBar();
  const positionStyle = useAnimatedStyle(() => {
    const distance = index - (asCarousel ? targetPage : currentPage).get();
    return {
      display: Math.abs(distance) < 1 ? 'flex' : 'none',
      transform: [{ translateX: distance * pageWidth }],
    };
  }, [asCarousel, currentPage, targetPage, pageWidth, index]);

  return (
    <Animated.View role="tabpanel" style={[StyleSheet.absoluteFill, positionStyle]}>
      {children}
    </Animated.View>
  );
}
