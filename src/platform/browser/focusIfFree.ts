import { outsideFieldInUse } from './outsideWorld';

/** Focuses an element, unless another one has the focus. */
export function focusIfFree(target: HTMLElement): void {
  const { activeElement, body } = document;
  if ((activeElement && activeElement !== body) || outsideFieldInUse()) return;
  // A heading takes the focus only with a `tabindex`.
  if (target.tabIndex < 0) target.tabIndex = -1;
  target.focus({ preventScroll: true });
}
