import { buildSettings } from '@/platform/buildSettings';
import { deviceProfiler } from '@/platform/services/deviceProfiler';
import { dispatch } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { setAntiFraudSessionId } from '@/state/session/sessionSlice';

const ONE_DAY = 86_400_000;

let lastRun: number | undefined;

/** Lets the fraud prevention look at the device: once a day, or now when forced. */
export function profileDevice(isForced: boolean): void {
  const now = Date.now();
  if (!isForced && lastRun !== undefined && now - lastRun < ONE_DAY) return;
  lastRun = now;
  const { SIGNIFYD_ORG_ID, SIGNIFYD_FPS_SERVER } = buildSettings;
  deviceProfiler.profileDevice(SIGNIFYD_ORG_ID, SIGNIFYD_FPS_SERVER, (sessionId, status) => {
    if (status === 'Okay') {
      LOG.info('antiFraudService dispatching antiFraudSessionId');
      dispatch(setAntiFraudSessionId(sessionId));
    } else {
      LOG.warn(`antiFraudService failed to profile device because: ${status}`);
    }
  });
}
