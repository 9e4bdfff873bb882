import { useEffect, useState } from 'react';

/** What `load` resolves to, for a value that the phone itself keeps: asked for once, on mount. */
export const useLoaded = <Value>(load: () => Promise<Value>): Value | undefined =>
  useReloadable(load)[0];

/** The same for a value that can change, with a function that asks again. */
export function useReloadable<Value>(
  load: () => Promise<Value>,
): [value: Value | undefined, reload: () => void] {
  const [value, setValue] = useState<Value>();
  // oxlint-disable-next-line app/no-step-after-response -- stores the value, and nothing follows
  const [reload] = useState(() => () => void load().then(setValue, () => undefined));
  useEffect(reload, [reload]);
  return [value, reload];
}
