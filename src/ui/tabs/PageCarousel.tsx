import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useTabBar } from './TabBarContext';

interface PageCarouselProps {
  children?: ReactNode;
}

/** Holds the pages of a controller with `asCarousel`; a swipe selects the adjacent page. */
export function PageCarousel({ children }: PageCarouselProps) {
  const { currentPage, itemsCount, pageWidth, setCurrentIndex } = useTabBar();
  const swipe = usePanGesture({
    activeOffsetX: [-20, 20],
    failOffsetY: [-15, 15],
    onDeactivate: ({ translationX }) => {
      'worklet';
      const next = currentPage.get() - Math.sign(translationX);
      if (next >= 0 && next < itemsCount) setCurrentIndex(next);
    },
  });

  return (
    <GestureDetector gesture={swipe}>
      <View style={[styles.window, { width: pageWidth }]}>{children}</View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } });
