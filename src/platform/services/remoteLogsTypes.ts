export interface RemoteLogSettings {
  clientToken: string;
  environment: string;
  applicationId: string;
}

export type RemoteLogLevel = 'info' | 'warn' | 'error';
