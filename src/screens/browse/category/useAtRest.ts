import { type RefObject, useEffect, useState } from 'react';

/** A list that has not scrolled for this long is at rest. */
const REST_MS = 300;

/**
 * The latest value, once the list is at rest. Rows that come or go above those in view make it
 * scroll, to keep these in place, and that would end a flick.
 */
export function useAtRest<Value extends object>(
  latest: Value,
  lastScrollAt: RefObject<number>,
): Value {
  const [shown, setShown] = useState(latest);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const showAtRest = () => {
      const waitMs = lastScrollAt.current + REST_MS - Date.now();
      if (waitMs > 0) timer = setTimeout(showAtRest, waitMs);
      else setShown(latest);
    };
    showAtRest();
    return () => clearTimeout(timer);
  }, [latest, lastScrollAt]);
  return shown;
}
