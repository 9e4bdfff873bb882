import { getCrashlytics, setUserId } from '@react-native-firebase/crashlytics';

export const crashReports = {
  setUserId: (id: string): void => {
    void setUserId(getCrashlytics(), id);
  },
};
