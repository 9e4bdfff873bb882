import type { ComponentType } from 'react';
import { recordCall } from '../browser/recorder';

export interface AppUpdateOptions {
  /** Only a call of `sync` looks for an update. */
  checkFrequency: 'manual';
  deploymentKey: string;
  /** The confirmation dialog before a download; none when absent. */
  updateDialog?: { title: string; appendReleaseDescription: boolean };
  installMode: 'onNextRestart';
  mandatoryInstallMode: 'onNextRestart';
}

/**
 * Over-the-air updates. No service is integrated, so `sync` never finds one. A future service must
 * accept only bundles that we have signed.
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
