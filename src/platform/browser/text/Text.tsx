import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, type TextLayoutEvent, type TextProps } from 'react-native';
import WebText from 'react-native-web/dist/exports/Text';
import { fitFontSize, resetFontSize } from './fitFontSize';
import { measureLines } from './measureLines';

type Props = TextProps & { ref?: Ref<HTMLElement | null> };

/**
 * Adds `adjustsFontSizeToFit`, `minimumFontScale` and `onTextLayout` to the `Text` of
 * react-native-web, which ignores them. metro.config.cjs substitutes this module for the original.
 */
export default function Text(props: Props) {
  const needsMeasuring = props.adjustsFontSizeToFit || props.onTextLayout;
  return needsMeasuring ? <MeasuredText {...props} /> : <WebText {...props} />;
}

function MeasuredText({
  ref,
  adjustsFontSizeToFit,
  minimumFontScale,
  onTextLayout,
  ...props
}: Props) {
  const elementRef = useRef<HTMLElement>(null);
  const reportedLines = useRef('');
  useImperativeHandle<HTMLElement | null, HTMLElement | null>(ref, () => elementRef.current);

  const reportLines = useEffectEvent((element: HTMLElement) => {
    if (!onTextLayout) return;
    const lines = measureLines(element);
    const serialized = JSON.stringify(lines);
    if (serialized === reportedLines.current) return;
    reportedLines.current = serialized;
    onTextLayout({ nativeEvent: { lines } } as TextLayoutEvent);
  });

  const { children, numberOfLines } = props;
  const fontSize = StyleSheet.flatten(props.style)?.fontSize;
  useLayoutEffect(() => {
    const element = elementRef.current;
    if (!element) return;
    const measure = () => {
      // Texts of a covered screen have no layout; the observer fires when they are shown again.
      if (element.getClientRects().length === 0) return;
      if (adjustsFontSizeToFit) fitFontSize(element, minimumFontScale);
      reportLines(element);
    };
    measure();

    // Resizing an element inside its observer's callback raises a ResizeObserver loop error.
    let frame = 0;
    const measureInNextFrame = () => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(measure);
    };
    const observer = new ResizeObserver(measureInNextFrame);
    observer.observe(element);
    document.fonts.addEventListener('loadingdone', measureInNextFrame);
    return () => {
      cancelAnimationFrame(frame);
      observer.disconnect();
      document.fonts.removeEventListener('loadingdone', measureInNextFrame);
      resetFontSize(element);
    };
  }, [adjustsFontSizeToFit, minimumFontScale, children, numberOfLines, fontSize]);

  return <WebText {...props} ref={elementRef} />;
}
