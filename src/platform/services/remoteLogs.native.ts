import {
  CoreConfiguration,
  DdLogs,
  DdSdkReactNative,
  TrackingConsent,
} from '@datadog/mobile-react-native';
import type { RemoteLogLevel, RemoteLogSettings } from './remoteLogsTypes';

export type { RemoteLogLevel, RemoteLogSettings };

/** The remote log and crash-report service; starting it may fail. */
export const remoteLogs = {
  start: ({ clientToken, environment, applicationId }: RemoteLogSettings): Promise<void> =>
    DdSdkReactNative.initialize(
      new CoreConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
        site: 'EU',
        rumConfiguration: { applicationId, sessionSampleRate: 0, nativeCrashReportEnabled: true },
        logsConfiguration: {},
      }),
    ),
  log: (level: RemoteLogLevel, text: string): void => {
    void DdLogs[level](text);
  },
  setUser: (user: Record<string, unknown>): void => {
    void (typeof user.id === 'string'
      ? DdSdkReactNative.setUserInfo({ ...user, id: user.id })
      : DdSdkReactNative.clearUserInfo());
  },
  setAttributes: (attributes: Record<string, unknown>): void => {
    void DdSdkReactNative.addAttributes(attributes);
  },
};
