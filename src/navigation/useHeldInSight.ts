import { type RefObject, useState } from 'react';
import { type Measurable, useWhenOutOfSight } from './useWhenOutOfSight';

/**
 * `latest`, but while `view` is in sight the value that it had before: for what decides whether
 * something takes room. Compared by identity.
 */
export function useHeldInSight<Value>(
  latest: Value,
  view: RefObject<Measurable | null>,
  isCovered?: () => boolean,
): Value {
  const [held, setHeld] = useState(latest);
  useWhenOutOfSight(view, held !== latest, () => setHeld(latest), isCovered);
  return held;
}
