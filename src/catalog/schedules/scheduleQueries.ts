import type { ErrorLike } from '@apollo/client';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useAppSelector } from '@/state/access';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { selectPollIntervalEditorials } from '../editorials/editorialsSelectors';
import { selectIsInventoryLoaded } from '../inventorySelectors';

/** What every schedule query is asked with; it is polled while it is active. */
export function useScheduleQueryOptions(name: string, isActive = true) {
  const pollInterval = useAppSelector(selectPollIntervalEditorials);
  return {
    fetchPolicy: 'no-cache',
    pollInterval: isActive ? pollInterval : 0,
    onError: (error: ErrorLike) => LOG.error(`${name} error`, errorJson(error)),
  } as const;
}

/** The hub whose schedules to ask for; nothing until the shop knows what it sells there. */
export function useScheduleVariables(): { hubId: string; timeZone: string } | undefined {
  const hubId = useAppSelector(selectHubId);
  const timeZone = useAppSelector(selectTimeZone);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  return useMemo(
    () => (hubId && timeZone && isInventoryLoaded ? { hubId, timeZone } : undefined),
    [hubId, timeZone, isInventoryLoaded],
  );
}

/** Starts a query when it has another subject than the last time, however often that goes away. */
export function useStartOnce(subject: string | undefined, start: () => void): void {
  const last = useRef<string>(undefined);
  const startNow = useEffectEvent(start);
  useEffect(() => {
    if (!subject || subject === last.current) return;
    last.current = subject;
    startNow();
  }, [subject]);
}
