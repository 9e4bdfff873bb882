/** How far a pointer moves before a press becomes a drag. */
export const DRAG_THRESHOLD_PX = 8;

let press: PointerEvent | undefined;
let hasDragged = false;

function startPress(event: PointerEvent): void {
  press = event;
  hasDragged = false;
}

function detectDrag({ buttons, clientX, clientY }: PointerEvent): void {
  if (!buttons || !press) return;
  const distance = Math.max(Math.abs(clientX - press.clientX), Math.abs(clientY - press.clientY));
  hasDragged ||= distance >= DRAG_THRESHOLD_PX;
}

function cancelClick(event: MouseEvent): void {
  // `detail` is 0 for a click made with the keyboard.
  if (!hasDragged || !event.detail || press?.pointerType !== 'mouse') return;
  event.stopPropagation();
  event.preventDefault();
}

/** Browsers fire a click when a mouse drag ends; on a phone no drag ends in a tap. */
export function suppressClickAfterDrag(): void {
  window.addEventListener('pointerdown', startPress, true);
  window.addEventListener('pointermove', detectDrag, true);
  window.addEventListener('click', cancelClick, true);
}
