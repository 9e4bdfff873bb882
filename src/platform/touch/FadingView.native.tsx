import { useRef, useState } from 'react';
import { StyleSheet, View, usePressability } from 'react-native';
import type { FadingViewProps } from './fadingViewProps';

const FADE_MS = 250;

/**
 * A view that dims while it is pressed, as `TouchableOpacity` does. That one prepares its animation
 * before any press, which took a quarter of the time in which a list renders a product card.
 */
export function FadingView({
  activeOpacity = 0.2,
  accessible,
  disabled,
  focusable,
  hitSlop,
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  style,
  ...props
}: FadingViewProps) {
  const isDisabled = disabled ?? props['aria-disabled'] ?? false;
  // From 1, while it is pressed, down to 0.
  const [dimming, setDimming] = useState(0);
  const frame = useRef(0);

  const fadeBack = () => {
    const start = performance.now();
    const step = () => {
      const progress = (performance.now() - start) / FADE_MS;
      setDimming(Math.max(0, 1 - progress));
      if (progress < 1) frame.current = requestAnimationFrame(step);
    };
    step();
  };
  const handlers = usePressability({
    disabled: isDisabled,
    hitSlop,
    minPressDuration: 0,
    onPress,
    onLongPress,
    onPressIn: (event) => {
      cancelAnimationFrame(frame.current);
      setDimming(1);
      onPressIn?.(event);
    },
    onPressOut: (event) => {
      fadeBack();
      onPressOut?.(event);
    },
  });
  const dimmed = () => {
    const opacity = Number(StyleSheet.flatten(style)?.opacity ?? 1);
    return { opacity: opacity + (activeOpacity - opacity) * dimming };
  };
  return (
    <View
      {...props}
      {...handlers}
      accessible={accessible !== false}
      aria-disabled={isDisabled}
      collapsable={false}
      // A view that can be focused is a stop of its own for keyboards and screen readers.
      focusable={focusable !== false && onPress !== undefined && !isDisabled}
      hitSlop={hitSlop}
      style={dimming ? [style, dimmed()] : style}
    />
  );
}
