import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { ScrollViewProps } from 'react-native';
// @ts-expect-error `react-native-web` ships no types.
import Base from 'react-native-web/dist/exports/ScrollView/ScrollViewBase';
import { scrollLikePhone } from './scrollLikePhone';

type ScrollViewBaseProps = ScrollViewProps & { ref?: Ref<HTMLElement> };

/** Replaces the element under every list and scroll view in the browser: see metro.config.cjs. */
export default function ScrollViewBase({ ref, ...props }: ScrollViewBaseProps) {
  const node = useRef<HTMLElement>(null);
  const getProps = useEffectEvent(() => props);
  useImperativeHandle(ref, () => node.current as HTMLElement, []);
  useEffect(() => scrollLikePhone(node.current as HTMLElement, () => getProps()), []);

  // The browser knows nothing of `snapToInterval`, so it must leave horizontal touches to us.
  const snapping = props.snapToInterval && { touchAction: 'pan-y' };
  return (
    <Base
      {...props}
      ref={node}
      // With 0, `react-native-web` sends scroll events only at the start and the end.
      scrollEventThrottle={props.scrollEventThrottle || 1}
      style={[props.style, snapping]}
    />
  );
}
