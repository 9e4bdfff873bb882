/** An element node; string children are text nodes. */
interface HtmlElement {
  tag: string;
  href?: string;
  children: HtmlNode[];
}

export type HtmlNode = HtmlElement | string;

/**
 * No part may search the rest of the text in vain, or a text with many such parts takes forever: an
 * unclosed comment reaches to the end, and an unclosed tag to the next one.
 */
const TOKEN = /<!--.*?(?:-->|$)|<(\/?)([a-z][a-z0-9]*)\b((?:"[^"]*"|'[^']*'|[^<>"'])*)>|[^<]+|</gis;
const HREF = /(?:^|\s)href\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/i;

/** Elements whose content is never displayed. */
const HIDDEN = new Set(['script', 'style', 'title', 'template', 'iframe', 'noscript']);
/** Elements nested deeper become siblings, as in browsers. */
const MAX_DEPTH = 100;
const VOID = new Set(['br', 'hr', 'img', 'input', 'link', 'meta', 'wbr']);

/** The entity names of U+00A0 to U+00FF, in code point order. */
const LATIN_NAMES =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide oslash ugrave uacute ucirc uuml yacute thorn yuml'.split(
    ' ',
  );

const ENTITIES = new Map([
  ...LATIN_NAMES.map((name, index) => [name, String.fromCodePoint(0xa0 + index)] as const),
  ...Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    ndash: '–',
    mdash: '—',
    lsquo: '‘',
    rsquo: '’',
    ldquo: '“',
    rdquo: '”',
    bull: '•',
    hellip: '…',
    euro: '€',
    trade: '™',
  }),
]);

function decodeEntities(text: string): string {
  return text.replaceAll(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return ENTITIES.get(name) ?? entity;
    const code = decimal ? Number.parseInt(decimal, 10) : Number.parseInt(hex, 16);
    return code <= 0x10ffff ? String.fromCodePoint(code) : entity;
  });
}

/** Parses a fragment, even a malformed one, into a tree; of the attributes only `href` is kept. */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: '', children: [] };
  const open = [root];
  for (const [token, closing, name, attributes = ''] of html.matchAll(TOKEN)) {
    const parent = open.at(-1) ?? root;
    const tag = name?.toLowerCase();
    if (token.startsWith('<!--')) continue;
    if (!tag) {
      if (!HIDDEN.has(parent.tag)) parent.children.push(decodeEntities(token));
    } else if (closing) {
      const depth = open.findLastIndex((element) => element.tag === tag);
      if (depth > 0) open.length = depth;
    } else {
      const [, quoted, apostrophed, bare] = HREF.exec(attributes) ?? [];
      const href = quoted ?? apostrophed ?? bare;
      const element: HtmlElement = {
        tag,
        children: [],
        ...(href && { href: decodeEntities(href) }),
      };
      parent.children.push(element);
      const isOpen = !VOID.has(tag) && !attributes.endsWith('/');
      if (isOpen && open.length < MAX_DEPTH) open.push(element);
    }
  }
  return root.children;
}
