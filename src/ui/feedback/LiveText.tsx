import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from '@/platform/device/announce';
import { IS_BROWSER } from '@/platform/device/device';

interface LiveTextProps extends Omit<TextProps, 'children' | 'aria-live'> {
  children?: string;
}

/**
 * A text that screen readers say when it changes. One that appears together with its text is said
 * only with the role "alert". In a covered screen it stays unsaid.
 */
export function LiveText({ children = '', ...props }: LiveTextProps) {
  const navigation = use(NavigationContext);
  const lastSaid = useRef(props.role === 'alert' ? '' : children);
  const say = useEffectEvent(() => {
    if (navigation?.isFocused() ?? true) announce(children);
  });
  useEffect(() => {
    // In a browser, `aria-live` does this; on phones, it has no effect on a text.
    if (!IS_BROWSER && children && children !== lastSaid.current) say();
    lastSaid.current = children;
  }, [children]);
  return (
    <Text aria-live="polite" {...props}>
      {children}
    </Text>
  );
}
