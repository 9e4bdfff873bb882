import { expect, test, vi } from 'vitest';
import { playHaptic } from '@/platform/device/haptics';
import { LOG } from '@/state/log/logger';
import { trigger } from './trigger';

vi.mock('@/platform/device/haptics');

test('a failing haptic engine is logged and does not reach the caller', async () => {
  const error = new Error('No engine');
  vi.mocked(playHaptic).mockRejectedValue(error);
  const warn = vi.spyOn(LOG, 'warn').mockReturnValue();
  trigger();
  await vi.waitFor(() => expect(warn).toHaveBeenCalledWith(error));
});
