import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import loading from '@/assets/animations/loading.json';
import { LottiePlayer } from './LottiePlayer';

test('onEnd is called when the player fails to load', async () => {
  vi.doMock('lottie-web/build/player/lottie_light', () => {
    throw new Error('offline');
  });
  const onEnd = vi.fn<() => void>();
  render(<LottiePlayer source={loading} autoPlay onEnd={onEnd} />);
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledOnce());
});
