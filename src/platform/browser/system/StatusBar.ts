import { useLayoutEffect, useState } from 'react';
import type { StatusBarProps, StatusBarStyle } from 'react-native';
// @ts-expect-error `react-native-web` ships no types.
import NoOpStatusBar from 'react-native-web/dist/exports/StatusBar';
import { styleStatusBar } from './systemBars';

/** In mount order. As in React Native, the last one that sets a prop wins. */
const mounted = new Map<symbol, StatusBarProps>();

function mergedProps(): StatusBarProps {
  const entries = [...mounted.values()];
  return {
    barStyle: entries.findLast(({ barStyle }) => barStyle)?.barStyle,
    hidden: entries.findLast(({ hidden }) => hidden !== undefined)?.hidden,
  };
}

function StatusBar({ barStyle, hidden }: StatusBarProps): null {
  const [id] = useState(() => Symbol());
  useLayoutEffect(() => {
    mounted.set(id, { barStyle, hidden });
    styleStatusBar(mergedProps());
  }, [id, barStyle, hidden]);
  useLayoutEffect(
    () => () => {
      mounted.delete(id);
      styleStatusBar(mergedProps());
    },
    [id],
  );
  return null;
}

/** Replaces the `StatusBar` of `react-native-web`, which does nothing: see metro.config.cjs. */
export default Object.assign(StatusBar, NoOpStatusBar, {
  setBarStyle: (barStyle: StatusBarStyle) => styleStatusBar({ ...mergedProps(), barStyle }),
});
