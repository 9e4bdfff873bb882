import type { ErrorLike } from '@apollo/client';
import { LOG } from '@/state/logger';
import { errorJson } from '@/state/redact';
import type { ParsedSchedule } from './editorialRecords';
import { parseEditorialGroups } from './parseEditorialGroups';

export type ParseInputs = Parameters<typeof parseEditorialGroups>;

export interface ScheduleAnswer {
  /** The last answer; a failure leaves it in place. */
  data?: object;
  error?: ErrorLike;
}

/**
 * After a failed request, the rows of the answer before it. When that gives none, what the fallback
 * gives.
 */
export function tryToGetCachedEditorialGroupsDataIfError(
  { data, error }: ScheduleAnswer,
  inputs: ParseInputs,
  fallback?: () => ParsedSchedule,
  name = 'useHomeSchedules',
): ParsedSchedule | undefined {
  if (!error) return undefined;
  if (data) {
    try {
      const cached = parseEditorialGroups(...inputs);
      if (cached.editorialGroupsData.containers.length) return cached;
      throw new Error('no cached schedule data');
    } catch (failure) {
      LOG.error(`${name} error: `, errorJson(failure));
    }
  }
  return fallback?.();
}
