import { getCrashlytics, recordError, setUserId } from '@react-native-firebase/crashlytics';

export const crashReports = {
  setUserId: (id: string): void => {
    void setUserId(getCrashlytics(), id);
  },
  recordError: (error: Error): void => recordError(getCrashlytics(), error),
};
