import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { useIsInFront } from '@/platform/navigation/useIsInFront';

/** The dialogs and questions that are due on the screen in front. The first is what is shown. */
let line: readonly object[] = [];
const listeners = new Set<() => void>();

function setLine(next: readonly object[]): void {
  line = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Whether the caller may be shown now: one after the other, in the order in which they became due.
 * On a covered screen nothing is shown, nor does it keep others waiting.
 */
export function useDialogTurn(isDue: boolean): boolean {
  const [place] = useState(() => ({}));
  const isWaiting = useIsInFront() && isDue;
  useLayoutEffect(() => {
    if (!isWaiting) return undefined;
    setLine([...line, place]);
    return () => setLine(line.filter((other) => other !== place));
  }, [isWaiting, place]);
  const isFirst = useSyncExternalStore(subscribe, () => line[0] === place);
  return isWaiting && isFirst;
}

/** For sheets that open by themselves, which wait until the customer has closed the dialogs. */
export const isDialogShown = (): boolean => line.length > 0;
export const useIsDialogShown = () => useSyncExternalStore(subscribe, isDialogShown);
