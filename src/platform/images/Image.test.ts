import { Image } from 'expo-image';
import { expect, test, vi } from 'vitest';
import { fetchAhead } from './Image';
import { fetchAhead as fetchAheadOnPhone, prefetchImage } from './Image.native';

vi.mock('expo-image', () => ({ Image: { prefetch: vi.fn<() => Promise<boolean>>() } }));

test('a browser asks once for each picture ahead, and drops those that have been passed', () => {
  const create = vi.spyOn(document, 'createElement');
  // No picture ever loads in this environment.
  vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(false);
  fetchAhead(['/a', '/b']);
  fetchAhead(['/b', '/c']);
  const pictures = create.mock.results.map(({ value }) => (value as Element).getAttribute('src'));
  expect(pictures).toEqual([null, '/b', '/c']);
});

test('a phone asks once for each picture ahead, as WebP like the one shown', () => {
  vi.mocked(Image.prefetch).mockResolvedValue(true);
  for (const uris of [['/a', '/b'], ['/b', '/c'], ['/c']]) fetchAheadOnPhone(uris);
  prefetchImage('/d');
  const webp = { headers: { Accept: 'image/webp' } };
  expect(vi.mocked(Image.prefetch).mock.calls).toEqual([
    [['/a', '/b'], webp],
    [['/c'], webp],
    ['/d', webp],
  ]);
});
