import { type RefObject, useLayoutEffect } from 'react';
import type { LayoutRectangle } from 'react-native';

type LayoutHandler = (event: { nativeEvent: { layout: LayoutRectangle } }) => void;

const handlers = new WeakMap<Element, LayoutHandler>();

/** Relative to the parent, and without transforms or scroll offsets, as on a phone. */
function layoutOf(node: HTMLElement): LayoutRectangle {
  const origin = node.offsetParent === node.parentElement ? null : node.parentElement;
  return {
    x: node.offsetLeft - (origin?.offsetLeft ?? 0),
    y: node.offsetTop - (origin?.offsetTop ?? 0),
    width: node.offsetWidth,
    height: node.offsetHeight,
  };
}

function reportLayouts(entries: ResizeObserverEntry[]): void {
  const measured = entries
    .filter(({ target }) => target.isConnected)
    .map(({ target }) => ({ target, layout: layoutOf(target as HTMLElement) }));
  for (const { target, layout } of measured) handlers.get(target)?.({ nativeEvent: { layout } });
}

// Resizing an element inside the observer's callback raises a ResizeObserver loop error.
const observer = new ResizeObserver((entries) => setTimeout(() => reportLayouts(entries)));

/**
 * Replaces the `onLayout` of `react-native-web`: see metro.config.cjs. The original starts a timer
 * for each element and measures all its ancestors, which took over 20 ms for a category's tabs.
 */
export default function useElementLayout(
  ref: RefObject<HTMLElement | null>,
  onLayout?: LayoutHandler,
): void {
  useLayoutEffect(() => {
    if (ref.current && onLayout) handlers.set(ref.current, onLayout);
  }, [ref, onLayout]);

  const isObserved = Boolean(onLayout);
  useLayoutEffect(() => {
    const node = ref.current;
    if (!node || !isObserved) return;
    observer.observe(node);
    return () => {
      observer.unobserve(node);
      handlers.delete(node);
    };
  }, [ref, isObserved]);
}
