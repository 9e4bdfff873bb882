import { buildSettings } from '@/platform/buildSettings';
import { deviceProfiler } from '@/platform/services/deviceProfiler';
import { dispatch } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { setAntiFraudSessionId } from '@/state/session/sessionSlice';

const ONE_DAY_MS = 86_400_000;

let lastRun: number | undefined;

/** Runs the anti-fraud device profiling: at most once a day, unless `isForced`. */
export function profileDevice(isForced: boolean): void {
  const now = Date.now();
  if (!isForced && lastRun !== undefined && now - lastRun < ONE_DAY_MS) return;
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
