import type { ErrorLike, TypedDocumentNode } from '@apollo/client';
import { useEffect } from 'react';
import { useQuery } from '@/api/client/useQuery';
import { forgetFailure, noteFailure } from '@/lib/askAgain';
import { useAppSelector } from '@/state/access';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { selectPollIntervalEditorials } from '../editorials/editorialsSelectors';
import { selectIsInventoryLoaded } from '../inventorySelectors';

interface ScheduleQueryOptions<Filter> {
  /** For logs. */
  name: string;
  isWanted?: boolean;
  /** Further variables. */
  filter?: Filter;
}

/** Polls what the hub has planned for a screen, once its catalogue is loaded. */
export function useScheduleQuery<Data, Filter extends object = object>(
  document: TypedDocumentNode<Data, { hubId: string; timeZone: string } & Filter>,
  { name, isWanted = true, filter }: ScheduleQueryOptions<Filter>,
) {
  const hubId = useAppSelector(selectHubId);
  const timeZone = useAppSelector(selectTimeZone) ?? '';
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const query = useQuery(document, {
    variables: { hubId, timeZone, ...filter } as { hubId: string; timeZone: string } & Filter,
    skip: !isWanted || !hubId || !timeZone || !isInventoryLoaded,
    fetchPolicy: 'no-cache',
    pollInterval: useAppSelector(selectPollIntervalEditorials),
  });
  const { error, refetch } = query;
  useErrorLog(`${name} error`, error);
  useEffect(() => {
    if (!error) return undefined;
    noteFailure(refetch);
    return () => forgetFailure(refetch);
  }, [error, refetch]);
  // Not for a schedule that is not wanted: there is none to wait for.
  const isMissing = query.data === undefined && (query.loading || error !== undefined);
  return { ...query, isMissing };
}

/** Logs each failure of a query. */
export function useErrorLog(text: string, error: ErrorLike | undefined): void {
  useEffect(() => {
    if (error) LOG.error(text, errorJson(error));
  }, [text, error]);
}
