import { Image } from 'expo-image';
import { expect, test, vi } from 'vitest';
import { prefetchImage } from './Image.native';

vi.mock('expo-image', () => ({ Image: { prefetch: vi.fn<() => Promise<boolean>>() } }));

test('a phone fetches a picture ahead as WebP, like the one shown', () => {
  vi.mocked(Image.prefetch).mockResolvedValue(true);
  prefetchImage('/d');
  expect(Image.prefetch).toHaveBeenCalledWith('/d', { headers: { Accept: 'image/webp' } });
});
