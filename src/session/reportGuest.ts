import { crashReports } from '@/platform/services/crashReports';
import { datadogSetUser } from '@/state/log/datadog';

/** Crash reports and remote logs name this run of the app, and no customer. */
export function reportGuest(sessionId: string): void {
  const id = `guest-${sessionId}`;
  crashReports.setUserId(id);
  datadogSetUser({ id });
}
