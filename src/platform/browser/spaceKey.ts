import type { ViewProps } from 'react-native';

const pressBySpace: ViewProps['onKeyDownCapture'] = (event) => {
  if (event.nativeEvent.key !== ' ' || event.target !== event.currentTarget) return;
  event.preventDefault();
  (event.currentTarget as unknown as HTMLElement).click();
};

/**
 * In browsers the space key presses only buttons; this has it press checkboxes, radio buttons and
 * tabs too. A touchable has a listener of its own for `onKeyDown`.
 */
export function pressedBySpaceKey(role: string): Pick<ViewProps, 'onKeyDownCapture'> {
  return ['checkbox', 'radio', 'tab'].includes(role) ? { onKeyDownCapture: pressBySpace } : {};
}
