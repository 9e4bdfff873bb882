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
  const isAlert = props.role === 'alert';
  const lastSaid = useRef(isAlert ? '' : children);
  const isInFront = useIsInFront();
  useEffect(() => {
    if (!isInFront) return;
    // A browser says an alert by itself. With `aria-live`, many would also say the other texts when
    // they appear, as a survey's question before the status of the order above it.
    const isSaidByBrowser = IS_BROWSER && isAlert;
    if (!isSaidByBrowser && children && children !== lastSaid.current) announce(children);
    lastSaid.current = children;
  }, [children, isInFront, isAlert]);
  return (
    <Text aria-live={isAlert ? 'polite' : undefined} {...props}>
      {children}
    </Text>
  );
}
