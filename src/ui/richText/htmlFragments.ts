/** Text functions on HTML fragments; they look only at a fragment's first and last characters. */

const isParagraph = (text: string) => text.startsWith('<p>') && text.endsWith('</p>');

export function wrapWithParagraphIfNeeded<Text extends string | undefined>(text: Text): Text {
  return text && !isParagraph(text) ? (`<p>${text}</p>` as Text) : text;
}

export const wrapWithStrong = (text: string) => `<strong>${text}</strong>`;

export const wrapWithEmphasized = (text: string) => `<em>${text}</em>`;

/** Strips a paragraph that wraps other paragraphs. */
export function removeRootParagraph(text: string): string {
  if (!isParagraph(text)) return text;
  const inner = text.slice('<p>'.length, -'</p>'.length);
  return isParagraph(inner) ? inner : text;
}

/** A whole anchor, any other tag, or an address outside both. */
const TAG_OR_URL = /<a\b[^>]*>.*?<\/a>|<[a-z/!][^>]*>|https?:\/\/[^\s<>"]+/gis;

/** Makes an anchor of every web address that is not part of one, or of a tag, already. */
export function convertUrlsToLinks(text: string): string {
  return text.replaceAll(TAG_OR_URL, (found) =>
    /^https?:/.test(found) ? `<a href="${found}">${found}</a>` : found,
  );
}
