import { useEffect, useRef } from 'react';

/**
 * The value of the previous render; undefined on the first. With `delayMs` the stored value follows
 * each change that much later. Storing it does not trigger a render.
 */
export function usePrevious<Value>(value: Value, delayMs?: number): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    const remember = () => {
      previous.current = value;
    };
    if (delayMs) setTimeout(remember, delayMs);
    else remember();
  }, [value, delayMs]);
  // oxlint-disable-next-line react/refs -- storing the value must not trigger a render
  return previous.current;
}
