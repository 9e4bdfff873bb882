import { clamp } from 'es-toolkit/math/clamp';
import type { ScrollViewProps } from 'react-native';

const MAX_GLIDE_MS = 700;

type ScrollEventName =
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'onMomentumScrollBegin'
  | 'onMomentumScrollEnd';

/** A scrolling element along its one axis, with React Native's events, momentum and snapping. */
export function createScroller(node: HTMLElement, getProps: () => ScrollViewProps) {
  // `ScrollView` does not pass `horizontal` down.
  const isHorizontal = getComputedStyle(node).flexDirection === 'row';
  const offsetKey = isHorizontal ? 'scrollLeft' : 'scrollTop';
  let animationFrame = 0;

  const getOffset = () => node[offsetKey];
  const setOffset = (offset: number) => void (node[offsetKey] = offset);
  const getMaxOffset = () =>
    isHorizontal ? node.scrollWidth - node.clientWidth : node.scrollHeight - node.clientHeight;
  const stopGlide = () => cancelAnimationFrame(animationFrame);

  const emit = (name: ScrollEventName) =>
    getProps()[name]?.({
      nativeEvent: {
        contentOffset: { x: node.scrollLeft, y: node.scrollTop },
        contentSize: { width: node.scrollWidth, height: node.scrollHeight },
        layoutMeasurement: { width: node.clientWidth, height: node.clientHeight },
      },
      timeStamp: Date.now(),
    } as never);

  function snap(target: number, round: (pages: number) => number): number {
    const { snapToInterval: interval, disableIntervalMomentum } = getProps();
    if (!interval) return target;
    const reach = disableIntervalMomentum ? interval / 2 : Infinity;
    const limited = clamp(target, getOffset() - reach, getOffset() + reach);
    return limited < getMaxOffset() ? round(limited / interval) * interval : limited;
  }

  /** Decelerates to `target`, or to the snap point that `round` picks for it. */
  function glideTo(target: number, round = Math.round): void {
    const from = getOffset();
    const to = clamp(snap(target, round), 0, getMaxOffset());
    const durationMs = Math.min(MAX_GLIDE_MS, 30 * Math.sqrt(Math.abs(to - from)));
    const startTime = performance.now();
    let lastOffset = from;
    const step = () => {
      // Something else, such as `scrollTo`, has moved the list and takes precedence.
      if (Math.abs(getOffset() - lastOffset) > 1) return;
      const progress = durationMs ? Math.min(1, (performance.now() - startTime) / durationMs) : 1;
      setOffset(to + (from - to) * (1 - progress) ** 3);
      lastOffset = getOffset();
      if (progress < 1) animationFrame = requestAnimationFrame(step);
      else emit('onMomentumScrollEnd');
    };
    emit('onMomentumScrollBegin');
    step();
  }

  return {
    node,
    isHorizontal,
    getProps,
    getOffset,
    setOffset,
    getMaxOffset,
    emit,
    glideTo,
    stopGlide,
  };
}

export type Scroller = ReturnType<typeof createScroller>;
