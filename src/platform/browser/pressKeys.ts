import type { ViewProps } from 'react-native';

const KEYS: Partial<Record<string, string>> = {
  checkbox: ' ',
  radio: ' ',
  tab: ' ',
  link: 'Enter',
};

/**
 * `react-native-web` leaves the space key to buttons, and the Enter key to real links. This adds the
 * key that presses any other control. A touchable has a listener of its own for `onKeyDown`.
 */
export function pressedByKey(role: string): Pick<ViewProps, 'onKeyDownCapture'> {
  const key = KEYS[role];
  if (!key) return {};
  return {
    onKeyDownCapture: (event) => {
      if (event.nativeEvent.key !== key || event.target !== event.currentTarget) return;
      event.preventDefault();
      (event.currentTarget as unknown as HTMLElement).click();
    },
  };
}
