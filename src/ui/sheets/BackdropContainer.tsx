import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WINDOW_HEIGHT, WINDOW_WIDTH } from '@/platform/constants';
import { Backdrop, type BackdropHandle, type BackdropProps } from './Backdrop';
import { isPrevScreenModalInRootStack, useCurrentStackInfo } from './stackPosition';

/** Dims the screen behind a sheet. Of stacked sheets only the lowest one does. */
export function BackdropContainer({ ref, ...props }: BackdropProps) {
  const backdrop = useRef<BackdropHandle>(null);
  useImperativeHandle(ref, () => ({
    setVisible: (visible) => backdrop.current?.setVisible(visible),
    get isVisible() {
      return backdrop.current?.isVisible ?? false;
    },
  }));

  useFocusEffect(
    useCallback(() => {
      const setVisible = (visible: boolean) => {
        if (!isPrevScreenModalInRootStack()) backdrop.current?.setVisible(visible);
      };
      setVisible(true);
      return () => setVisible(false);
    }, []),
  );

  const { isPrevScreenModal } = useCurrentStackInfo();
  const delays = isPrevScreenModal
    ? { enteringDelay: 0, exitingDelay: 600 }
    : { enteringDelay: 300, exitingDelay: 0 };

  return (
    <View style={styles.container}>
      <Backdrop {...props} {...delays} initialVisible={false} ref={backdrop} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    zIndex: 0,
    width: WINDOW_WIDTH,
    // A screen that slides in from below is dimmed above its own top edge too.
    height: 3 * WINDOW_HEIGHT,
    top: -2 * WINDOW_HEIGHT,
    pointerEvents: 'box-none',
  },
});
