import { useCallback, useEffect, useRef, useState } from 'react';

/** What `load` resolves to, for a value that the phone itself keeps: asked for once, on mount. */
export function useLoaded<Value>(load: () => Promise<Value>): Value | undefined {
  const [value, keep] = useKept<Value>();
  const [loadOnce] = useState(() => load);
  useEffect(() => keep(loadOnce()), [keep, loadOnce]);
  return value;
}

/** The same for a value that changes: what the last promise given to `keep` resolves to. */
export function useKept<Value>(): [Value | undefined, keep: (loading: Promise<Value>) => void] {
  const [value, setValue] = useState<Value>();
  const latest = useRef<Promise<Value>>(undefined);
  const keep = useCallback((loading: Promise<Value>) => {
    latest.current = loading;
    // oxlint-disable-next-line app/no-step-after-response -- stores the value, and nothing follows
    loading.then(
      (loaded) => {
        if (latest.current === loading) setValue(() => loaded);
      },
      () => undefined,
    );
  }, []);
  return [value, keep];
}
