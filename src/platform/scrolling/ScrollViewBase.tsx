import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { ScrollViewProps } from 'react-native';
// @ts-expect-error `react-native-web` ships no types.
import Base from 'react-native-web/dist/exports/ScrollView/ScrollViewBase';
import { scrollLikePhone } from './scrollLikePhone';
import './snapping.css';

type ScrollViewBaseProps = ScrollViewProps & { ref?: Ref<HTMLElement>; dataSet?: object };

/** Replaces the element under every list and scroll view in the browser: see metro.config.cjs. */
export default function ScrollViewBase({ ref, ...props }: ScrollViewBaseProps) {
  const node = useRef<HTMLElement>(null);
  const getProps = useEffectEvent(() => props);
  useImperativeHandle(ref, () => node.current as HTMLElement, []);
  useEffect(() => scrollLikePhone(node.current as HTMLElement, () => getProps()), []);

  // The last event of a scroll comes 100 ms late. If the screen is covered by then, its offset is 0.
  const onScroll: ScrollViewProps['onScroll'] = (event) => {
    if (node.current?.clientHeight) props.onScroll?.(event);
  };

  return (
    <Base
      {...props}
      ref={node}
      onScroll={onScroll}
      // With 0, `react-native-web` sends scroll events only at the start and the end.
      scrollEventThrottle={props.scrollEventThrottle || 1}
      dataSet={{ ...props.dataSet, snaps: props.snapToInterval ? '' : undefined }}
    />
  );
}
