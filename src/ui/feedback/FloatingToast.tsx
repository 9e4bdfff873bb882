import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { vp } from '../theme/vp';
import { Toast } from './Toast';

interface FloatingToastProps extends Omit<ComponentProps<typeof Toast>, 'style'> {
  /** How far above the screen's bottom edge it floats; near the top when absent. */
  bottom?: number;
}

/** A notice over the screen, which leaves everything below it in its place. */
export function FloatingToast({ bottom, containerStyle, ...toast }: FloatingToastProps) {
  const { top } = useSafeAreaInsets();
  const place = bottom === undefined ? { top: top + vp(10) } : { bottom };
  return (
    <Toast
      {...toast}
      shouldShowX
      style={[styles.floating, place]}
      containerStyle={[styles.raised, containerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', zIndex: 2, width: '90%', alignSelf: 'center' },
  raised: { boxShadow: '0 2px 12px rgba(13, 41, 100, 0.2)' },
});
