/** String helpers for HTML fragments; they inspect only the start and end of a fragment. */

const isParagraph = (text: string) => text.startsWith('<p>') && text.endsWith('</p>');

export function wrapWithParagraphIfNeeded<Text extends string | undefined>(text: Text): Text {
  return text && !isParagraph(text) ? (`<p>${text}</p>` as Text) : text;
}

export const wrapWithStrong = (text: string) => `<strong>${text}</strong>`;

export const wrapWithEmphasized = (text: string) => `<em>${text}</em>`;

/** The values that turn a message's `strong` and `em` tags into HTML elements. */
export const MARKUP = {
  strong: (parts: string[]) => wrapWithStrong(parts.join('')),
  em: (parts: string[]) => wrapWithEmphasized(parts.join('')),
};

/** For a value that is inserted into a fragment. */
export const escapeHtml = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/** Strips a paragraph that wraps other paragraphs. */
export function removeRootParagraph(text: string): string {
  if (!isParagraph(text)) return text;
  const inner = text.slice('<p>'.length, -'</p>'.length);
  return isParagraph(inner) ? inner : text;
}

/** Matches a whole anchor, or its rest when it is unclosed; any other tag; or a URL outside both. */
const TAG_OR_URL = /<a\b[^<>]*>.*?(?:<\/a>|$)|<[a-z/!][^<>]*>|https?:\/\/[^\s<>"]+/gis;

/** Wraps every URL in an anchor, unless it is already inside an anchor or a tag. */
export function convertUrlsToLinks(text: string): string {
  return text.replaceAll(TAG_OR_URL, (found) =>
    /^https?:/.test(found) ? `<a href="${found}">${found}</a>` : found,
  );
}
