import { towns } from '../seeds/towns.ts';
import type { Point } from '../world/shop.ts';
import { type Place, landmarks, placeOn } from './places.ts';
import { type Street, distanceTo, pointOf, streetsOf, townAt } from './streets.ts';

const MAX_RESULTS = 5;
/** Offered for a street that was typed without a number. */
const SAMPLE_NUMBERS = [120, 450];
/** From this similarity on, a name is what the customer meant, and no others are offered. */
const GOOD_MATCH = 0.9;
/** A guess stays this close to the town's centre, in degrees, and so inside the delivery area. */
const GUESS_RADIUS = 0.045;
const KINDS = /\b(rua|r|avenida|av|alameda|calle|street|st|road|avenue)\b/g;

const simplified = (text: string) =>
  text
    .normalize('NFD')
    .toLowerCase()
    .replaceAll(/\p{M}/gu, '')
    .replaceAll(/[^a-z]+/g, ' ')
    .replaceAll(KINDS, '')
    .trim();

/** The pairs of neighbouring letters; a word's first letter makes one too. */
const pairsOf = (text: string) =>
  new Set(Array.from(text, (letter, index) => `${text[index - 1] ?? ' '}${letter}`));

/** High when the typed text is part of the name, or the name is part of the typed text. */
function similarity(typed: Set<string>, name: Set<string>): number {
  return typed.intersection(name).size / Math.max(1, Math.min(typed.size, name.size));
}

type Entry = { pairs: Set<string> } & ({ street: Street } | { landmark: Place });

let entries: Entry[] | undefined;

/** The seeded streets come first, so that they win a tie. */
function listEntries(): Entry[] {
  const streets = towns.flatMap(streetsOf).toSorted((a, b) => Number(!a.seed) - Number(!b.seed));
  return [
    ...streets.map((street) => ({ street, pairs: pairsOf(simplified(street.name)) })),
    ...landmarks.map((landmark) => ({ landmark, pairs: pairsOf(simplified(landmark.title)) })),
  ];
}

const isCentral = (street: Street) => distanceTo(pointOf(street, 1), street.town) < GUESS_RADIUS;

export const placeIdOf = ({ town, title }: Place): string =>
  Buffer.from(`${towns.indexOf(town)}|${title}`).toString('base64url');

export function findPlace(id: string): Place | undefined {
  const [townIndex, title = ''] = Buffer.from(id, 'base64url').toString().split('|');
  const [name, number] = title.split(', ');
  const town = towns[Number(townIndex)];
  const street = town && streetsOf(town).find((candidate) => candidate.name === name);
  if (street) return placeOn(street, Number(number) || undefined);
  return landmarks.find((landmark) => landmark.town === town && landmark.title === title);
}

/**
 * The places whose names are most like the text. Nobody knows the invented streets, so a name that
 * matches none well still gets the closest ones, from the town at `near`.
 */
export function searchPlaces(text: string, near?: Point): Place[] {
  const homeTown = near ? townAt(near) : towns[0];
  const typed = pairsOf(simplified(text));
  const number = Number(/\d{1,4}/.exec(text)?.[0]) || undefined;

  entries ??= listEntries();
  const ranked = entries
    .map((entry) => {
      const isLocal = ('street' in entry ? entry.street : entry.landmark).town === homeTown;
      return { entry, isLocal, score: similarity(typed, entry.pairs) };
    })
    .toSorted((a, b) => b.score - a.score || Number(b.isLocal) - Number(a.isLocal));
  const good = ranked.filter(({ score }) => score >= GOOD_MATCH);
  const closest = ranked.filter(
    ({ entry, isLocal, score }) =>
      isLocal && 'street' in entry && isCentral(entry.street) && (score > 0 || !typed.size),
  );

  return (good.length ? good : closest)
    .slice(0, MAX_RESULTS)
    .flatMap(({ entry }) => {
      if ('landmark' in entry) return entry.landmark;
      const numbers = number ? [number] : [...SAMPLE_NUMBERS, undefined];
      return numbers.map((houseNumber) => placeOn(entry.street, houseNumber));
    })
    .slice(0, MAX_RESULTS);
}
