import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { type Measurable, useWhenOutOfSight } from './useWhenOutOfSight';

interface HeldOptions<Value> {
  /**
   * Whether nobody can have aimed at anything in `view` yet: a skeleton covers it, or it has only just
   * opened. Pass a new function with each render, not a stable one: the last render's is called too.
   */
  isCovered?: () => boolean;
  /** What to show when `latest` arrives in sight; by default still what is `shown`. */
  keep?: (shown: Value, latest: Value) => Value;
  /** Whose value it is. That of another store or customer is never kept. */
  owner?: unknown;
}

/**
 * Returns the value to show in `view`, so that a late response does not move what a finger aims at. That
 * is `latest`, unless it arrives in sight: then it is the earlier value, or what `keep` makes of the two,
 * until `view` is out of sight. Values are compared by identity.
 */
export function useHeldInSight<Value>(
  latest: Value,
  view: RefObject<Measurable | null>,
  { isCovered = () => false, keep = (shown) => shown, owner }: HeldOptions<Value> = {},
): Value {
  const [shown, setShown] = useState({ value: latest, owner });
  const show = (value: Value) => {
    if (value !== shown.value) setShown({ value, owner });
  };

  const lastRender = useRef({ latest, isCovered });
  // Before the change is painted.
  useLayoutEffect(() => {
    const last = lastRender.current;
    lastRender.current = { latest, isCovered };
    // A response may also lift the skeleton, and nobody has seen what was there before.
    const isUnseen = isCovered() || last.isCovered();
    if (isUnseen) show(latest);
    else if (latest !== last.latest) {
      show(owner === shown.owner ? keep(shown.value, latest) : latest);
    }
  });
  useWhenOutOfSight(view, shown.value !== latest, () => show(latest), isCovered);
  return shown.value;
}
