import { isDragged } from './dragScroll';
import type { Scroller } from './scroller';

/** A scroll has ended when no event has come for this long. */
const SCROLL_END_DELAY_MS = 120;

/** Adds drag events and snapping to what the browser scrolls by itself: the wheel and touches. */
export function watchBrowserScroll(scroller: Scroller, signal: AbortSignal): void {
  const { node } = scroller;
  const options = { signal, passive: true };
  let endTimer = 0;
  let isTouched = false;
  /** Undefined while no scroll is under way. */
  let startOffset: number | undefined;

  function end() {
    if (startOffset === undefined || isTouched) return;
    const distance = scroller.getOffset() - startOffset;
    startOffset = undefined;
    scroller.emit('onScrollEndDrag');
    // Snaps in the direction of travel, so that one notch of the wheel turns a page.
    const round = distance > 0 ? Math.ceil : Math.floor;
    scroller.glideTo(scroller.getOffset(), distance === 0 ? Math.round : round);
  }

  function scheduleEnd() {
    clearTimeout(endTimer);
    endTimer = window.setTimeout(end, SCROLL_END_DELAY_MS);
  }

  function begin() {
    scroller.stopGlide();
    if (startOffset === undefined) {
      startOffset = scroller.getOffset();
      scroller.emit('onScrollBeginDrag');
    }
    scheduleEnd();
  }

  function onWheel({ deltaX, deltaY, shiftKey }: WheelEvent) {
    const isHorizontal = shiftKey || Math.abs(deltaX) > Math.abs(deltaY);
    if (isHorizontal === scroller.isHorizontal) begin();
  }

  function onScroll() {
    if (isTouched && !isDragged(scroller)) begin();
    else if (startOffset !== undefined) scheduleEnd();
  }

  function onTouchEnd() {
    isTouched = false;
    scheduleEnd();
  }

  node.addEventListener('wheel', onWheel, options);
  node.addEventListener('scroll', onScroll, options);
  node.addEventListener('touchstart', () => (isTouched = true), options);
  node.addEventListener('touchend', onTouchEnd, options);
  node.addEventListener('touchcancel', onTouchEnd, options);
  signal.addEventListener('abort', () => clearTimeout(endTimer));
}
