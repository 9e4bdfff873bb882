import type { NativeStackView } from '@react-navigation/native-stack';
import { type ComponentProps, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { beginInteraction } from './interactions';

/** In case "transitionEnd" never comes, as for a screen that opens in a hidden tab. */
const TRANSITION_TIMEOUT_MS = 700;

type Stack = Pick<ComponentProps<typeof NativeStackView>, 'state' | 'descriptors'>;

/**
 * Makes `runAfterInteractions` wait while a stack's new screen animates in. It begins on mount,
 * because a phone sends "transitionStart" only after the screen's effects have run.
 */
export function useOpeningInteraction({ state, descriptors }: Stack): void {
  const keys = state.routes.map(({ key }) => key);
  const topKey = keys.at(-1) ?? '';
  const previousKeys = useRef(keys);

  const waitForTransition = useEffectEvent((key: string) => {
    if (previousKeys.current.includes(key)) return undefined;
    const endInteraction = beginInteraction();
    const timer = setTimeout(end, TRANSITION_TIMEOUT_MS);
    const unsubscribe = descriptors[key]?.navigation.addListener('transitionEnd', end);
    function end() {
      clearTimeout(timer);
      unsubscribe?.();
      endInteraction();
    }
    return end;
  });

  useLayoutEffect(() => waitForTransition(topKey), [topKey]);
  useLayoutEffect(() => {
    previousKeys.current = keys;
  });
}
