import {
  type ReactElement,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react';
import { type ScrollViewProps, StyleSheet, type ViewProps } from 'react-native';
// @ts-expect-error `react-native-web` ships no types.
import Base from 'react-native-web/dist/exports/ScrollView/ScrollViewBase';
import { scrollLikePhone } from './scrollLikePhone';
import './snapping.css';

interface ScrollViewBaseProps extends ScrollViewProps {
  ref?: Ref<HTMLElement>;
  dataSet?: object;
  /** The view with the `contentContainerStyle`. */
  children: ReactElement<ViewProps>;
}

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

  // Whatever floats over the end of a list has its room there. The keyboard's focus must not stop
  // behind it either.
  const scrollPaddingBottom = StyleSheet.flatten(props.children.props.style)?.paddingBottom;

  return (
    <Base
      {...props}
      ref={node}
      style={[props.style, { scrollPaddingBottom }]}
      onScroll={onScroll}
      // With 0, `react-native-web` sends scroll events only at the start and the end.
      scrollEventThrottle={props.scrollEventThrottle || 1}
      dataSet={{ ...props.dataSet, snaps: props.snapToInterval ? '' : undefined }}
    />
  );
}
