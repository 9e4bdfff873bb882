import { deburr } from 'es-toolkit/string/deburr';
import type { Prediction } from '@/platform/maps/placesTypes';

/** What may stand between a street and its house number, as in "Rua Augusta nº 1500". */
const NUMBER_SIGN = /^n([oº]|ro|um|umero)?$/;

/** A number keeps its letter: "Calle 13A" is not "Calle 13". */
const wordsOf = (text: string): string[] =>
  (
    deburr(text)
      .toLowerCase()
      .match(/\d+\p{L}*|\p{L}+/gu) ?? []
  ).filter((word) => !NUMBER_SIGN.test(word));

const hasDigit = (word: string) => /\d/.test(word);

const ABBREVIATION = /^[a-z]{1,4}$/;

/** "R." stands for "Rua", "Dr." for "Doutor" and "Cra." for "Carrera", whichever side has them. */
function isSameWord(one: string, other: string): boolean {
  if (one === other) return true;
  const [short, whole] = one.length < other.length ? [one, other] : [other, one];
  return ABBREVIATION.test(short) && new RegExp(`^${Array.from(short).join('.*')}`).test(whole);
}

/**
 * The first place that a typed text names. A place that is only similar could be another door: its
 * house number must be in the text, and each word that is typed before that number in its address.
 * An apartment or the customer's own name for the neighbourhood may follow.
 */
export function findNamedPlace(text: string, places: Prediction[]): Prediction | undefined {
  const typed = wordsOf(text);
  return places.find(({ fullText, primaryText }) => {
    const address = wordsOf(fullText);
    const street = wordsOf(primaryText);
    const last = street.at(-1) ?? '';
    const end = hasDigit(last) ? typed.indexOf(last) : -1;
    return (
      street.filter(hasDigit).every((number) => typed.includes(number)) &&
      typed
        .slice(0, end > 0 ? end : undefined)
        .every((word) => address.includes(word) || street.some((other) => isSameWord(word, other)))
    );
  });
}
