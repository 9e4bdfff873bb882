import { LOG } from '@/state/log/logger';

/** Runs `report` at once. A throw or a rejection is logged and never reaches the caller. */
export function containFailure(name: string, report: () => unknown): void {
  const warn = (error: unknown) => LOG.warn(`Analytics call ${name} failed: `, error);
  try {
    Promise.resolve(report()).catch(warn);
  } catch (error) {
    warn(error);
  }
}
