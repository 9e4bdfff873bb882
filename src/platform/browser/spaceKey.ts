import type { ViewProps } from 'react-native';

/** Browsers leave the space bar to buttons; spread on a checkbox or a tab, it presses these too. */
export const pressedBySpaceKey: Pick<ViewProps, 'onKeyDown'> = {
  onKeyDown: (event) => {
    if (event.nativeEvent.key !== ' ') return;
    event.preventDefault();
    (event.currentTarget as unknown as HTMLElement).click();
  },
};
