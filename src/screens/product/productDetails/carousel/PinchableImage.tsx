import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePinchGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { NimboImage } from '@/ui';
import { Styles, WINDOW_HEIGHT, WINDOW_WIDTH } from '@/ui/theme';
import { MIN_SCALE, type Pinch, trackPinch } from './pinchTracking';

const SPRING_CONFIG = { stiffness: 60, damping: 10, mass: 1, overshootClamping: true };

interface PinchableImageProps {
  imageUri?: string;
  defaultImageUri?: string;
  width?: number;
  height?: number;
  isOutOfStock?: boolean;
  /** Shows `defaultImageUri`, which is usually cached, beneath the image while that loads. */
  showDefault?: boolean;
}

/** An image that zooms about the fingers while they are down, and springs back on release. */
export const PinchableImage = memo(function PinchableImage({
  width = WINDOW_WIDTH,
  height = WINDOW_HEIGHT,
  isOutOfStock,
  ...image
}: PinchableImageProps) {
  const pinch = useSharedValue<Pinch | undefined>(undefined);
  const pivot = useSharedValue({ x: 0, y: 0 });
  const scale = useSharedValue(MIN_SCALE);
  const translationX = useSharedValue(0);
  const translationY = useSharedValue(0);

  const gesture = usePinchGesture({
    // @ts-expect-error -- read by the browser only, where a finger on the image could not scroll
    touchAction: 'pan-x pan-y',
    onUpdate: (event) => {
      'worklet';
      const previous = pinch.get();
      // Transforms apply about the centre of the view.
      if (!previous) pivot.set({ x: event.focalX - width / 2, y: event.focalY - height / 2 });
      const next = trackPinch(previous, event);
      pinch.set(next);
      scale.set(next.scale);
      translationX.set(next.translationX);
      translationY.set(next.translationY);
    },
    onDeactivate: () => {
      'worklet';
      pinch.set(undefined);
      scale.set(withSpring(MIN_SCALE, SPRING_CONFIG));
      translationX.set(withSpring(0, SPRING_CONFIG));
      translationY.set(withSpring(0, SPRING_CONFIG));
    },
  });

  const zoom = useAnimatedStyle(() => {
    const { x, y } = pivot.get();
    return {
      transform: [
        { translateX: translationX.get() + x },
        { translateY: translationY.get() + y },
        { scale: scale.get() },
        { translateX: -x },
        { translateY: -y },
      ],
    };
  }, [pivot, scale, translationX, translationY]);

  // The gesture is on the outer view, so that the zoom does not shift its focal point.
  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} style={[styles.page, isOutOfStock && Styles.opacityHalf]}>
        <Animated.View style={[{ width, height }, zoom]}>
          <ImageComponent {...image} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
});

function ImageComponent({ imageUri, defaultImageUri, showDefault }: PinchableImageProps) {
  const layer = (uri?: string) =>
    uri ? (
      <NimboImage source={{ uri }} contentFit="contain" style={StyleSheet.absoluteFill} />
    ) : null;
  return (
    <>
      {showDefault && layer(defaultImageUri)}
      {layer(imageUri)}
    </>
  );
}

const styles = StyleSheet.create({ page: { maxWidth: WINDOW_WIDTH, overflow: 'hidden' } });
