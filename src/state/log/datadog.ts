import { buildSettings } from '@/platform/buildSettings';
import { APP_VERSION } from '@/platform/constants';
import { type RemoteLogLevel, remoteLogs } from '@/platform/services/remoteLogs';
import type { DeliveryAddress } from '../hub/hubTypes';
import type { LogLevel } from './logger';

/** Starts remote logs and crash reports. Never rejects: the app also runs without them. */
export async function initializeDatadog(): Promise<void> {
  try {
    await remoteLogs.start({
      clientToken: buildSettings.DATADOG_TOKEN,
      environment: buildSettings.ENV,
      applicationId: buildSettings.DATADOG_APPLICATION_ID,
    });
  } catch (error) {
    // oxlint-disable-next-line no-console -- the logger writes to the service that did not start
    console.error(`Datadog init failed with ${(error as Error).message}`);
  }
}

const remoteLevels: Partial<Record<LogLevel, RemoteLogLevel>> = {
  info: 'info',
  warn: 'warn',
  error: 'error',
};

/** Debug lines stay on the phone, whatever the level is. */
export function datadogTransport(line: string, level: LogLevel): void {
  const remoteLevel = remoteLevels[level];
  if (remoteLevel) remoteLogs.log(remoteLevel, line);
}

export function datadogSetUser(user: { id?: string; name?: string } = {}): void {
  remoteLogs.setUser(user);
}

/** Sets the attributes attached to every later remote log line. */
export function datadogSetAttributes(
  hubId: string,
  deliveryAddress: DeliveryAddress | undefined,
  sessionId: string,
  installationIdentifier: string,
): void {
  remoteLogs.setAttributes({
    app: {
      hub_id: hubId,
      delivery_address_country_code: deliveryAddress?.countryCode,
      delivery_address_city: deliveryAddress?.city,
      delivery_address_zip: deliveryAddress?.zip,
      app_version: APP_VERSION,
      app_session_id: sessionId,
      app_installation_id: installationIdentifier,
    },
  });
}
