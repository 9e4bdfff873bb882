import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { subscribeToLinks } from '@/platform/navigation/links';
import { RichText } from './RichText';
import { textBlocks } from './textBlocks';

/** Serializes each block as one line: its list marker, then its text runs with their tags. */
const outline = (html: string) =>
  textBlocks(html).map(({ marker, tags, spans }) =>
    [
      `${tags.join('>')}:`,
      ...(marker ? [marker] : []),
      ...spans.map((span) => [...span.tags, JSON.stringify(span.text)].join(' ')),
    ].join(' '),
  );

test.each([
  ['plain &amp; simple', ['p: "plain & simple"']],
  ['<p>a <b>b</b></p>\n<p>c<br/>d</p>', ['p: "a " strong "b"', 'p: "c" "\\n" "d"']],
  ['<h2>T</h2><div>x</div>', ['p: strong "T"', 'p: "x"']],
  ['<ol><li>a</li> <li><p>b</p></li></ol>', ['ol>li: 1. "a"', 'ol>li>p: 2. "b"']],
  ['<p>1 < 2 &nope; &#8364; &eacute;</p>', ['p: "1 " "<" " 2 &nope; € é"']],
  ['<p>open <em>never closed</p><p>next', ['p: "open " em "never closed"', 'p: "next"']],
  ['<constructor>a</constructor>', ['p: "a"']],
  ['<script>alert(1)</script><style>p{}</style>ok', ['p: "ok"']],
])('%j is split into text blocks', (html, lines) => {
  expect(outline(html)).toEqual(lines);
});

test.each(['\n', '<a ', '<a "', '<!--', '<p>', '<em>'])(
  'a text that repeats %j is parsed in linear time',
  (part) => {
    const start = performance.now();
    textBlocks(`x${part.repeat(200_000 / part.length)}x`);
    expect(performance.now() - start).toBeLessThan(4000);
  },
);

test('only safe addresses are links', () => {
  render(
    <RichText
      text={`<a href="https://x.co">web</a> <a href="tovu://cart">app</a>
        <a href="javascript:alert(1)">script</a> <a href="java&#115;cript:alert(1)">hidden</a>`}
    />,
  );
  expect(screen.getAllByRole('link').map((link) => link.textContent)).toEqual(['web', 'app']);
});

test('a deep link opens inside the app', () => {
  const openedLinks: string[] = [];
  const stop = subscribeToLinks((link) => openedLinks.push(link));
  render(<RichText text={`<a href="tovu://cart">cart</a>`} />);
  const isDefaultAllowed = fireEvent.click(screen.getByRole('link'));
  stop();
  expect(openedLinks).toEqual(['tovu://cart']);
  expect(isDefaultAllowed).toBe(false);
});

test('an empty text renders nothing', () => {
  const { container } = render(<RichText text="" />);
  expect(container.childElementCount).toBe(0);
});
