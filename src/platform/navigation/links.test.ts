import { beforeEach, expect, test, vi } from 'vitest';
import { canOpenLink, openLink, subscribeToLinks } from './links';

beforeEach(() => vi.resetModules());

test.each([
  ['/app/', null, '/app/'],
  ['/app?os=ios', null, '/app?os=ios'],
  ['/app/cart', 'tovu://cart', '/app/'],
  ['/app/categories/12?os=ios', 'tovu://categories/12', '/app/?os=ios'],
  [
    '/app/checkout?os=ios&redirectResult=a%2Bb',
    'tovu://checkout?redirectResult=a%2Bb',
    '/app/?os=ios',
  ],
])('the page %s launches the app with the link %s', async (page, link, pageAfterwards) => {
  window.history.replaceState(null, '', page);
  const { getLaunchLink } = await import('./links');
  expect(await getLaunchLink()).toBe(link);
  expect(window.location.pathname + window.location.search).toBe(pageAfterwards);
  expect(await getLaunchLink()).toBe(link);
});

test('a link opened during start-up replaces the launch link', async () => {
  window.history.replaceState(null, '', '/app/terms');
  const links = await import('./links');
  await links.openLink('tovu://cart');
  expect(await links.getLaunchLink()).toBe('tovu://cart');
  expect(window.location.pathname).toBe('/app/');
});

test('own links go to subscribers, external links open in a new tab', async () => {
  const received: string[] = [];
  const shareLink = 'https://tovu.onelink.test/share?deep_link_value=cart';
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  const stop = subscribeToLinks((link) => received.push(link));
  await openLink('tovu://cart');
  await openLink(shareLink);
  await openLink('https://tovu.onelink.test.elsewhere.test/');
  stop();
  await openLink('tovu://home');
  expect(received).toEqual(['tovu://cart', shareLink]);
  expect(opened.mock.calls.map(([link]) => link)).toEqual([
    'https://tovu.onelink.test.elsewhere.test/',
  ]);
});

test.each([
  ['tovu://cart', true],
  ['HTTPS://tovu.test', true],
  ['tel:+5511', true],
  ['javascript:alert(1)', false],
  ['cart', false],
])('whether %s can be opened: %s', async (link, expected) => {
  expect(await canOpenLink(link)).toBe(expected);
});
