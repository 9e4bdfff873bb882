import { useEffect } from 'react';
import { useAppSelector } from '@/state/access';
import { selectAntiFraudSessionId } from '@/state/session/sessionSelectors';
import { profileDevice } from './profileDevice';

/** Profiles the device again while no run has succeeded, so that an order carries a session id. */
export function useProfileDevice(): void {
  const sessionId = useAppSelector(selectAntiFraudSessionId);
  useEffect(() => {
    if (!sessionId) profileDevice(true);
  }, [sessionId]);
}
