export interface AppUpdateOptions {
  /** Only a call of `sync` looks for an update. */
  checkFrequency: 'manual';
  deploymentKey: string;
  /** The confirmation dialog before a download; none when absent. */
  updateDialog?: { title: string; appendReleaseDescription: boolean };
  installMode: 'onNextRestart';
  mandatoryInstallMode: 'onNextRestart';
}

export type SyncResult = 'upToDate' | 'ignored' | 'installed';
