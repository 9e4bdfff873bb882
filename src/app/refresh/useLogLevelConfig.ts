import { useEffect } from 'react';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import { LOG, type LogLevel } from '@/state/log/logger';

const isLogLevel = (name: unknown): name is LogLevel =>
  ['debug', 'info', 'warn', 'error'].includes(name as string);

/** Has the logger write as much as the hub's settings say. */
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
