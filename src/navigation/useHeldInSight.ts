import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { type Measurable, useWhenOutOfSight } from './useWhenOutOfSight';

interface HeldOptions<Value> {
  /** Whether a skeleton covers `view`, or nobody can have aimed at anything in it yet. */
  isCovered?: () => boolean;
  /** What the customer sees once another value has arrived in sight; by default still the same. */
  keep?: (shown: Value, latest: Value) => Value;
  /** Whose value it is: that of another store or customer replaces the last one at once. */
  owner?: unknown;
}

/**
 * `latest`, but while `view` is in sight only what `keep` lets through of it, so that nothing moves that
 * a finger aims at. Compared by identity.
 */
export function useHeldInSight<Value>(
  latest: Value,
  view: RefObject<Measurable | null>,
  { isCovered = () => false, keep = (shown) => shown, owner }: HeldOptions<Value> = {},
): Value {
  const [{ value: shown, owner: shownOwner }, setShown] = useState({ value: latest, owner });
  const last = useRef({ latest, isCovered: false });
  const show = (value: Value) => {
    if (value !== shown) setShown({ value, owner });
  };
  // Before the change is painted.
  useLayoutEffect(() => {
    const isUnseen = isCovered();
    // Nor has anybody seen what a skeleton covered until this render.
    const wasUnseen = last.current.isCovered;
    const isNew = last.current.latest !== latest;
    last.current = { latest, isCovered: isUnseen };
    if (isUnseen || wasUnseen) show(latest);
    else if (isNew) show(owner === shownOwner ? keep(shown, latest) : latest);
  });
  useWhenOutOfSight(view, shown !== latest, () => show(latest), isCovered);
  return shown;
}
