import { escapeHtml } from '../pages/htmlPage.ts';

/** Lower case without accents, so that "pao" finds "Pão". Keeps the length of composed text. */
const normalize = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Portuguese and Spanish plural endings, and the singular that each may stand for. */
const PLURALS: [ending: RegExp, singular: string][] = [
  [/s$/, ''],
  [/(?<=[dlnrsz])es$/, ''],
  [/[ao]es$/, 'ao'],
  [/(?<=[aeou])is$/, 'l'],
  [/ns$/, 'm'],
  [/ces$/, 'z'],
];
const MIN_SINGULAR_LENGTH = 3;

interface Word {
  text: string;
  /** The word and its possible singulars. */
  forms: string[];
}

function toWord(text: string): Word {
  const singulars = PLURALS.map(([ending, singular]) => text.replace(ending, singular));
  const forms = singulars.filter(({ length }) => length >= MIN_SINGULAR_LENGTH);
  return { text, forms: [...new Set([text, ...forms])] };
}

const wordsOf = (text: string): Word[] =>
  (normalize(text).match(/[\p{L}\p{N}]+/gu) ?? []).map(toWord);

const isSameWord = (typed: Word, word: Word) =>
  typed.forms.some((form) => word.forms.includes(form));

/** A whole word counts more than its beginning, and the text's first word more than a later one. */
function scoreWord(typed: Word, words: Word[]): number {
  const whole = words.findIndex((word) => isSameWord(typed, word));
  if (whole >= 0) return whole === 0 ? 4 : 3;
  const begun = words.findIndex((word) => word.text.startsWith(typed.text));
  if (begun >= 0) return begun === 0 ? 2 : 1;
  return 0;
}

/** The entries whose text has every word of the term, best first. */
export function findMatches<Entry>(
  term: string,
  entries: Entry[],
  textOf: (entry: Entry) => string,
): Entry[] {
  const typed = wordsOf(term);
  if (!typed.length) return [];
  return entries
    .flatMap((entry) => {
      const words = wordsOf(textOf(entry));
      const scores = typed.map((word) => scoreWord(word, words));
      return scores.includes(0) ? [] : { entry, score: scores.reduce((a, b) => a + b) };
    })
    .toSorted((a, b) => b.score - a.score)
    .map(({ entry }) => entry);
}

/** `text` as an HTML paragraph, with what the term matches in `<em>`. */
export function highlight(text: string, term: string): string {
  const typed = wordsOf(term);
  const parts = text.split(/([\p{L}\p{N}]+)/u).map((part) => {
    const word = toWord(normalize(part));
    const lengths = typed.map((other) => {
      if (word.text.startsWith(other.text)) return other.text.length;
      return isSameWord(other, word) ? part.length : 0;
    });
    const length = Math.max(0, ...lengths);
    const rest = escapeHtml(part.slice(length));
    return length ? `<em>${escapeHtml(part.slice(0, length))}</em>${rest}` : rest;
  });
  return `<p>${parts.join('')}</p>`;
}
