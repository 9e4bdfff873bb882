import { useEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from '@/platform/device/announce';
import { IS_BROWSER } from '@/platform/device/device';
import { useIsInFront } from '@/platform/navigation/useIsInFront';

interface LiveTextProps extends Omit<TextProps, 'children' | 'aria-live'> {
  children?: string;
}

/**
 * A text that screen readers say when it changes. One that appears together with its text is said
 * only with the role "alert". In a covered screen it waits until that is in front.
 */
export function LiveText({ children = '', ...props }: LiveTextProps) {
  const lastSaid = useRef(props.role === 'alert' ? '' : children);
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return;
    // In a browser, `aria-live` does this; on phones, it has no effect on a text.
    if (!IS_BROWSER && children && children !== lastSaid.current) announce(children);
    lastSaid.current = children;
  }, [children, isInFront]);
  return (
    <Text aria-live="polite" {...props}>
      {children}
    </Text>
  );
}
