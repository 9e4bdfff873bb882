import type { ViewProps } from 'react-native';

/**
 * In browsers the space key presses only buttons. Spread this on a checkbox or tab to press it too.
 */
export const pressedBySpaceKey: Pick<ViewProps, 'onKeyDown'> = {
  onKeyDown: (event) => {
    if (event.nativeEvent.key !== ' ') return;
    event.preventDefault();
    (event.currentTarget as unknown as HTMLElement).click();
  },
};
