import { useEffect } from 'react';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { LOG, type LogLevel } from '@/state/log/logger';

const isLogLevel = (name: unknown): name is LogLevel =>
  ['debug', 'info', 'warn', 'error'].includes(name as string);

/** Applies the hub's `logLevel` setting to the logger. */
export function useLogLevelConfig(): void {
  const config = useFeatureConfig('logLevel');
  useEffect(() => {
    const current = LOG.getLogLevel();
    const wanted = config?.metadata?.logLevel;
    if (!isLogLevel(wanted) || wanted === current) return;
    LOG.info(`Switching log level from ${current} to ${wanted}`);
    LOG.setLogLevel(wanted);
  }, [config]);
}
