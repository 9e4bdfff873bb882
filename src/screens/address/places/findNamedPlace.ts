import { deburr } from 'es-toolkit/string';
import type { Prediction } from '@/platform/maps/placesTypes';

const wordsOf = (text: string): string[] =>
  deburr(text)
    .toLowerCase()
    .match(/[\p{L}\p{N}]+/gu) ?? [];

/** "R." stands for "Rua", and "Av." for "Avenida". */
const isAbbreviation = (word: string) => /^\p{L}{1,2}$/u.test(word);

/**
 * The first place that a typed text names. A place that is only similar could be another door: each
 * typed word must be in its address, and its house number in the text.
 */
export function findNamedPlace(text: string, places: Prediction[]): Prediction | undefined {
  const typed = wordsOf(text);
  return places.find(({ fullText, primaryText }) => {
    const words = wordsOf(fullText);
    const numbers = wordsOf(primaryText).filter((word) => /\d/.test(word));
    return (
      numbers.every((number) => typed.includes(number)) &&
      typed.every((word) =>
        isAbbreviation(word) ? words.some((whole) => whole.startsWith(word)) : words.includes(word),
      )
    );
  });
}
