import { useEffect, useRef } from 'react';

/**
 * The value of the previous render; absent at the first. With a delay the remembered value follows
 * each change only that many milliseconds later. Remembering it draws nothing.
 */
export function usePrevious<Value>(value: Value, delay?: number): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    const remember = () => {
      previous.current = value;
    };
    if (delay) setTimeout(remember, delay);
    else remember();
  }, [value, delay]);
  // oxlint-disable-next-line react/refs -- a change of what is remembered must not draw
  return previous.current;
}
