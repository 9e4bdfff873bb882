import type { BlurEvent } from 'react-native';

/** Props for a control next to a text field: in a browser, pressing it would blur the field first. */
export const keepsInputFocus: object = {
  dataSet: { keepsInputFocus: '' },
  onMouseDown: (event: Event) => event.preventDefault(),
};

/** Whether the focus only moves on to such a control, as the keyboard does it. */
export function isInputFocusKept({ nativeEvent }: BlurEvent): boolean {
  const { relatedTarget } = nativeEvent as unknown as FocusEvent;
  return relatedTarget instanceof Element && !!relatedTarget.closest('[data-keeps-input-focus]');
}
