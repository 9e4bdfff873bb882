import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Toast } from '@/ui';
import { vp } from '@/ui/theme';

/** A notice over the top of home, which leaves everything below it in its place. */
export function FloatingToast(props: Omit<ComponentProps<typeof Toast>, 'style'>) {
  const { top } = useSafeAreaInsets();
  return <Toast {...props} shouldShowX style={[styles.floating, { top: top + vp(10) }]} />;
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', zIndex: 2, width: '90%', alignSelf: 'center' },
});
