import { useEffect, useRef } from 'react';

/** Nobody aims at anything sooner after it has opened. */
const FIRST_AIM_MS = 1000;

/** Whether the component, or what `key` names in it, has only just opened. */
export function useIsJustOpened(key?: unknown): () => boolean {
  const openedAt = useRef(0);
  useEffect(() => {
    openedAt.current = Date.now();
  }, [key]);
  return () => Date.now() < openedAt.current + FIRST_AIM_MS;
}
