import { type HtmlNode, parseHtml } from './parseHtml';

/** A run of text with the names of the elements that style it, outermost first. */
interface TextSpan {
  text: string;
  tags: string[];
  href?: string;
}

/** A block-level element: a paragraph or a list item. */
export interface TextBlock {
  tags: string[];
  /** The bullet or number before a list item. */
  marker?: string;
  spans: TextSpan[];
}

const PARAGRAPHS = new Set(['p', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6']);
const CONTAINERS = new Set(
  'div section article header footer main blockquote ul ol li table tbody thead tr td th'.split(
    ' ',
  ),
);

/** Maps each supported tag to the stylesheet key that styles it. */
const STYLED = new Map<string, string[]>([
  ['b', ['strong']],
  ['i', ['em']],
]);
for (const tag of ['p', 'strong', 'em', 'a', 'ul', 'ol', 'li', 'mark']) STYLED.set(tag, [tag]);
for (const tag of ['h1', 'h2', 'h3', 'h4', 'h5', 'h6']) STYLED.set(tag, ['p', 'strong']);

/** Collapses whitespace. Line breaks inside a text stay; those that format the source go. */
function collapseWhitespace(text: string): string {
  return /\S/.test(text)
    ? text.replaceAll(/[ \t\r\f]+/g, ' ').replaceAll(/ ?\n ?/g, '\n')
    : text.replace(/^[ \t\r\n\f]+$/, ' ');
}

function trimmed(spans: TextSpan[]): TextSpan[] {
  const first = spans.findIndex(({ text }) => /[^ \n]/.test(text));
  if (first < 0) return [];
  const last = spans.findLastIndex(({ text }) => /[^ \n]/.test(text));
  return spans.slice(first, last + 1).map((span, index, { length }) => {
    let { text } = span;
    if (index === 0) text = text.replace(/^[ \n]+/, '');
    if (index === length - 1) text = text.replace(/(?<![ \n])[ \n]+$/, '');
    return { ...span, text };
  });
}

/** Splits an HTML fragment into text blocks; of unknown elements only the text is kept. */
export function textBlocks(html: string): TextBlock[] {
  const blocks: TextBlock[] = [];
  let spans: TextSpan[] = [];
  let marker: string | undefined;

  function endBlock(tags: string[]) {
    const text = trimmed(spans);
    // Text outside any block is treated as a paragraph.
    const blockTags = tags.some((tag) => tag === 'p' || tag === 'li') ? tags : [...tags, 'p'];
    if (text.length > 0) {
      blocks.push({ tags: blockTags, ...(marker && { marker }), spans: text });
      marker = undefined;
    }
    spans = [];
  }

  function walk(nodes: HtmlNode[], blockTags: string[], inlineTags: string[], href?: string) {
    let item = 0;
    for (const node of nodes) {
      if (typeof node === 'string') {
        spans.push({ text: collapseWhitespace(node), tags: inlineTags, ...(href && { href }) });
        continue;
      }
      const { tag, children } = node;
      const styled = STYLED.get(tag) ?? [];
      if (tag === 'br') {
        spans.push({ text: '\n', tags: inlineTags });
      } else if (PARAGRAPHS.has(tag) || CONTAINERS.has(tag)) {
        endBlock(blockTags);
        const isNumbered = blockTags.at(-1) === 'ol';
        if (tag === 'li') marker = isNumbered ? `${(item += 1)}.` : '•';
        const inner = [...blockTags, ...styled.filter((name) => name !== 'strong')];
        walk(children, inner, styled.includes('strong') ? [...inlineTags, 'strong'] : inlineTags);
        endBlock(inner);
      } else {
        walk(children, blockTags, [...inlineTags, ...styled], node.href ?? href);
      }
    }
  }

  walk(parseHtml(html), [], []);
  endBlock([]);
  return blocks;
}
