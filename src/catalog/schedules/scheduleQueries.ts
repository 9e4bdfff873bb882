import type { ErrorLike } from '@apollo/client';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useAppSelector } from '@/state/access';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { selectPollIntervalEditorials } from '../editorials/editorialsSelectors';
import { selectIsInventoryLoaded } from '../inventorySelectors';

/** The options shared by all schedule queries; polls only while `isActive`. */
export function useScheduleQueryOptions(name: string, isActive = true) {
  const pollInterval = useAppSelector(selectPollIntervalEditorials);
  return {
    fetchPolicy: 'no-cache',
    pollInterval: isActive ? pollInterval : 0,
    onError: (error: ErrorLike) => LOG.error(`${name} error`, errorJson(error)),
  } as const;
}

/** The variables of the schedule queries; undefined until hub and catalogue are loaded. */
export function useScheduleVariables(): { hubId: string; timeZone: string } | undefined {
  const hubId = useAppSelector(selectHubId);
  const timeZone = useAppSelector(selectTimeZone);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  return useMemo(
    () => (hubId && timeZone && isInventoryLoaded ? { hubId, timeZone } : undefined),
    [hubId, timeZone, isInventoryLoaded],
  );
}

/** Calls `start` once per distinct `key`; an undefined key in between does not reset it. */
export function useStartOnce(key: string | undefined, start: () => void): void {
  const last = useRef<string>(undefined);
  const startNow = useEffectEvent(start);
  useEffect(() => {
    if (!key || key === last.current) return;
    last.current = key;
    startNow();
  }, [key]);
}
