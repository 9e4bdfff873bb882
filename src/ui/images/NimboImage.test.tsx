import { render } from '@testing-library/react';
import { Image, type ImageProps } from 'expo-image';
import { beforeEach, expect, test, vi } from 'vitest';
import { NimboImage } from './NimboImage';

const draw = vi.hoisted(() => vi.fn<(props: ImageProps) => null>(() => null));
vi.mock('expo-image', () => ({
  Image: Object.assign(draw, { prefetch: vi.fn<() => Promise<boolean>>() }),
}));
vi.mock('@/platform/images/Image', () => import('@/platform/images/Image.native'));

const uri = 'https://x.test/a.jpg';

beforeEach(() => void vi.mocked(Image.prefetch).mockResolvedValue(true));

test.each([
  [{ uri }, { uri, headers: { Accept: 'image/webp' } }],
  [
    { uri, headers: { Accept: '*/*' } },
    { uri, headers: { Accept: '*/*' } },
  ],
  [7, 7],
  [undefined, undefined],
])('on a phone the source %j is requested as %j', (source, request) => {
  render(<NimboImage source={source} />);
  expect(draw.mock.lastCall?.[0].source).toEqual(request);
});

test('preload fetches only sources with a uri, as they are shown', () => {
  NimboImage.preload([{ uri }, { uri: 5 }, {}, null]);
  NimboImage.preload([]);
  NimboImage.preload();
  const asShown = { headers: { Accept: 'image/webp' } };
  expect(vi.mocked(Image.prefetch).mock.calls).toEqual([[uri, asShown]]);
});
