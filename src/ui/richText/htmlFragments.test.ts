import { describe, expect, test } from 'vitest';
import {
  convertUrlsToLinks,
  removeRootParagraph,
  wrapWithParagraphIfNeeded,
} from './htmlFragments';

test.each([
  ['', ''],
  ['word', '<p>word</p>'],
  ['<p>word</p>', '<p>word</p>'],
  ['<p>one</p><p>two</p>', '<p>one</p><p>two</p>'],
  [' <p>word</p>', '<p> <p>word</p></p>'],
])('%j becomes a paragraph unless it is one', (text, wrapped) => {
  expect(wrapWithParagraphIfNeeded(text)).toBe(wrapped);
});

test.each([
  ['', ''],
  ['<p></p>', '<p></p>'],
  ['<p>one</p>', '<p>one</p>'],
  ['<p>one</p><p>two</p>', '<p>one</p><p>two</p>'],
  ['<p><p>one</p><p>two</p></p>', '<p>one</p><p>two</p>'],
])('of %j only a paragraph around paragraphs is removed', (text, stripped) => {
  expect(removeRootParagraph(text)).toBe(stripped);
});

describe('URLs become links', () => {
  const link = (address: string) => `<a href="${address}">${address}</a>`;

  test.each([
    ['See https://x.co/a?b=1&c=2.', `See ${link('https://x.co/a?b=1&c=2.')}`],
    ['nowhttp://x.co\u00A0later', `now${link('http://x.co')}\u00A0later`],
    ['http:// alone, HTTPS://X.CO', 'http:// alone, HTTPS://X.CO'],
    ['<p>See https://x.co</p>', `<p>See ${link('https://x.co')}</p>`],
    ['"https://x.co" onclick="run()"', `"${link('https://x.co')}" onclick="run()"`],
  ])('%j', (text, converted) => {
    expect(convertUrlsToLinks(text)).toBe(converted);
  });

  test('URLs inside a tag or an anchor are left alone', () => {
    const html = '<img src="https://x.co/a.png"><a href="https://x.co">https://x.co</a>';
    expect(convertUrlsToLinks(html)).toBe(html);
  });

  test('many unclosed tags are read in linear time', () => {
    const start = performance.now();
    convertUrlsToLinks('<a '.repeat(60_000));
    convertUrlsToLinks('<a>'.repeat(60_000));
    expect(performance.now() - start).toBeLessThan(2000);
  });
});
