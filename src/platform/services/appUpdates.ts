import type { ComponentType } from 'react';
import { recordCall } from '../browser/recorder';

export interface AppUpdateOptions {
  /** Only a call of `sync` looks for an update. */
  checkFrequency: 'manual';
  deploymentKey: string;
  /** What the customer is asked before an update is fetched; no question when absent. */
  updateDialog?: { title: string; appendReleaseDescription: boolean };
  installMode: 'onNextRestart';
  mandatoryInstallMode: 'onNextRestart';
}

/**
 * Over-the-air updates of the app's script. No service is attached, so none is ever found; one that
 * is may only bring scripts that we have signed.
 */
export const appUpdates = {
  wrap:
    (_options: AppUpdateOptions) =>
    <Props extends object>(component: ComponentType<Props>): ComponentType<Props> =>
      component,
  sync: async (options: AppUpdateOptions): Promise<'upToDate'> => {
    recordCall('appUpdates', 'sync', options);
    return 'upToDate';
  },
};
