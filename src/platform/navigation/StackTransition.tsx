import type { NativeStackView } from '@react-navigation/native-stack';
import {
  type ComponentProps,
  type ReactNode,
  createContext,
  use,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { beginInteraction, noteClosing } from './interactions';

/**
 * How long a transition lasts at most. No "transitionEnd" comes for a screen that opens in a hidden
 * tab, nor for one that a closing sheet uncovers.
 */
const TIMEOUT_MS = { opening: 700, closing: 400 };

interface Transition {
  keys: string[];
  /** "dismissed" is a screen that a swipe has already taken away, but that is still in the state. */
  phase: 'opening' | 'closing' | 'settled' | 'dismissed';
}

type Stack = Pick<ComponentProps<typeof NativeStackView>, 'state' | 'descriptors'>;

const IsMovingContext = createContext(false);

/**
 * Follows the transitions between a stack's screens. Meanwhile `TransitionGuard` keeps touches from
 * them, and while a new one opens `runAfterInteractions` waits.
 */
export function StackTransition({ state, descriptors, children }: Stack & { children: ReactNode }) {
  const keys = state.routes.map(({ key }) => key);
  const topKey = keys.at(-1) ?? '';
  const [transition, setTransition] = useState<Transition>({ keys, phase: 'settled' });
  if (transition.keys.at(-1) !== topKey) {
    const isNew = !transition.keys.includes(topKey);
    const closing = transition.phase === 'dismissed' ? 'settled' : 'closing';
    setTransition({ keys, phase: isNew ? 'opening' : closing });
  }

  // Not by the next render, which may have to wait for what the interaction holds back.
  const endInteraction = useRef(() => {});
  const settle = useEffectEvent((phase: 'settled' | 'dismissed') => {
    endInteraction.current();
    setTransition(({ keys }) => ({ keys, phase }));
  });

  const navigation = descriptors[topKey]?.navigation;
  useLayoutEffect(
    () =>
      navigation?.addListener('transitionEnd', ({ data }) =>
        settle(data.closing ? 'dismissed' : 'settled'),
      ),
    [navigation],
  );

  // Begins on mount, because a phone sends "transitionStart" only after the screen's effects have run.
  useLayoutEffect(() => {
    const { phase } = transition;
    if (phase !== 'opening' && phase !== 'closing') return;
    if (phase === 'opening') endInteraction.current = beginInteraction();
    else noteClosing();
    const timer = setTimeout(() => settle('settled'), TIMEOUT_MS[phase]);
    return () => {
      clearTimeout(timer);
      endInteraction.current();
    };
  }, [transition]);

  const isMoving = transition.phase === 'opening' || transition.phase === 'closing';
  return <IsMovingContext value={isMoving}>{children}</IsMovingContext>;
}

/**
 * Lies over a screen while it opens, closes or is uncovered. Otherwise the second tap of a double tap
 * would press what has just come under the finger.
 */
export function TransitionGuard() {
  return use(IsMovingContext) && <View testID="transition-guard" style={styles.guard} />;
}

const styles = StyleSheet.create({
  guard: {
    position: 'absolute',
    inset: 0,
    // A sheet's backdrop reaches as far above the sheet, which is still on its way up.
    top: '-200%',
    zIndex: 10_000,
  },
});
