import { useEffect, useState } from 'react';

/** What `load` resolves to, for a value that the phone itself keeps: asked for once, on mount. */
export function useLoaded<Value>(load: () => Promise<Value>): Value | undefined {
  const [value, setValue] = useState<Value>();
  const [loadOnce] = useState(() => load);
  useEffect(() => {
    // oxlint-disable-next-line app/no-step-after-response -- stores the value, and nothing follows
    loadOnce().then(setValue, () => undefined);
  }, [loadOnce]);
  return value;
}
