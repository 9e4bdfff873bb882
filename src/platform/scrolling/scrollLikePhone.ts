import type { ScrollViewProps } from 'react-native';
import { watchBrowserScroll } from './browserScroll';
import { followDrag } from './dragScroll';
import { createScroller } from './scroller';

/** Gives a scrolling element dragging, momentum, snapping and their events. Returns the cleanup. */
export function scrollLikePhone(node: HTMLElement, getProps: () => ScrollViewProps): () => void {
  const scroller = createScroller(node, getProps);
  const unmounted = new AbortController();
  const { signal } = unmounted;
  // For snapping.css.
  node.toggleAttribute('data-scrolls-vertically', !scroller.isHorizontal);

  node.addEventListener('pointerdown', (down) => followDrag(scroller, down, signal), { signal });
  // Dragging an image out of the page would cancel the pointer.
  node.addEventListener('dragstart', (event) => event.preventDefault(), { signal });
  watchBrowserScroll(scroller, signal);

  return () => {
    unmounted.abort();
    scroller.stopGlide();
  };
}
