import { useEffect } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from '@/platform/device/announce';

interface LiveTextProps extends Omit<TextProps, 'children' | 'aria-live'> {
  children?: string;
}

/**
 * A text that screen readers say when it changes. One that appears together with its text also
 * needs the role "alert" for browsers.
 */
export function LiveText({ children = '', ...props }: LiveTextProps) {
  useEffect(() => {
    if (children) announce(children);
  }, [children]);
  // On phones, `aria-live` has no effect on a text.
  return (
    <Text aria-live="polite" {...props}>
      {children}
    </Text>
  );
}
