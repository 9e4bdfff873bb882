import { DRAG_THRESHOLD_PX } from './clickAfterDrag';
import type { Scroller } from './scroller';

/** The release velocity is measured over this last stretch of the drag. */
const VELOCITY_WINDOW_MS = 100;
/** A released list travels as far as it would in this time at its release velocity. */
const MOMENTUM_MS = 250;

/** Of nested lists, only the innermost one that scrolls along the drag follows it. */
let dragged: Scroller | undefined;

export const isDragged = (scroller: Scroller): boolean => dragged === scroller;

function canDrag({ getProps }: Scroller, down: PointerEvent): boolean {
  const { snapToInterval, scrollEnabled = true } = getProps();
  // The browser scrolls for a finger by itself, but cannot snap.
  if (down.pointerType !== 'mouse' && !snapToInterval) return false;
  const isInTextField = (down.target as Element).closest('input, textarea') !== null;
  return scrollEnabled && down.isPrimary && down.button === 0 && !isInTextField;
}

/** Scrolls with the pointer that went `down`, and glides on when it is released. */
export function followDrag(scroller: Scroller, down: PointerEvent, unmounted: AbortSignal): void {
  if (!canDrag(scroller, down)) return;
  const [along, across] = scroller.isHorizontal
    ? (['clientX', 'clientY'] as const)
    : (['clientY', 'clientX'] as const);
  const released = new AbortController();
  const signal = AbortSignal.any([released.signal, unmounted]);
  let samples = [down];
  let startOffset = 0;
  let lastOffset = 0;

  const samplesBefore = (event: PointerEvent) =>
    samples.filter(({ timeStamp }) => event.timeStamp - timeStamp < VELOCITY_WINDOW_MS);

  function move(event: PointerEvent) {
    if (event.pointerId !== down.pointerId) return;
    const distance = down[along] - event[along];
    if (dragged !== scroller) {
      const sideways = Math.abs(down[across] - event[across]);
      if (Math.max(sideways, Math.abs(distance)) < DRAG_THRESHOLD_PX) return;
      if (dragged || sideways > Math.abs(distance) || scroller.getMaxOffset() < 1) {
        released.abort();
        return;
      }
      dragged = scroller;
      scroller.stopGlide();
      startOffset = scroller.getOffset();
      lastOffset = startOffset;
      scroller.emit('onScrollBeginDrag');
    }
    getSelection()?.removeAllRanges();
    // The list may scroll under the finger, to keep its rows in place after a refresh.
    startOffset += scroller.getOffset() - lastOffset;
    scroller.setOffset(startOffset + distance);
    lastOffset = scroller.getOffset();
    samples = [...samplesBefore(event), event];
  }

  function end(event: PointerEvent) {
    const wasDragged = isDragged(scroller);
    released.abort();
    if (!wasDragged) return;
    scroller.emit('onScrollEndDrag');
    const [first] = event.type === 'pointerup' ? samplesBefore(event) : [];
    const velocity = first
      ? (first[along] - event[along]) / (event.timeStamp - first.timeStamp || 1)
      : 0;
    scroller.glideTo(scroller.getOffset() + velocity * MOMENTUM_MS);
  }

  signal.addEventListener('abort', () => {
    if (dragged === scroller) dragged = undefined;
  });
  window.addEventListener('pointermove', move, { capture: true, signal });
  // A second `pointerdown` starts a pinch.
  for (const type of ['pointerup', 'pointercancel', 'pointerdown'] as const) {
    window.addEventListener(type, end, { capture: true, signal });
  }
}
