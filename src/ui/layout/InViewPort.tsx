import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, View } from 'react-native';

const POLL_INTERVAL_MS = 100;

interface InViewPortProps {
  disabled?: boolean;
  /** Called after the first measurement, then whenever the result changes. */
  onChange?: (isInView: boolean) => void;
  children?: ReactNode;
}

/** The whole height must be inside the window; horizontally only the right edge is tested. */
function isInWindow(left: number, top: number, width: number, height: number): boolean {
  const windowSize = Dimensions.get('window');
  const [bottom, right] = [top + height, left + width];
  return (
    bottom !== 0 &&
    top >= 0 &&
    bottom <= windowSize.height &&
    right > 0 &&
    right <= windowSize.width
  );
}

/** Reports whether its children are inside the window, where no list can report viewability. */
export function InViewPort({ disabled = false, onChange, children }: InViewPortProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const lastReported = useRef<boolean>(undefined);

  const report = useEffectEvent((isInView: boolean) => {
    // A measurement may complete after the view was disabled or unmounted.
    if (disabled || !view.current || isInView === lastReported.current) return;
    lastReported.current = isInView;
    onChange?.(isInView);
  });

  useEffect(() => {
    if (disabled) return;
    const timer = setInterval(() => {
      view.current?.measureInWindow((...box) => report(isInWindow(...box)));
    }, POLL_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [disabled]);

  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}
