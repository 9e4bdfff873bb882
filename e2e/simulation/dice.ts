import { noiseOf } from '../../server/seeds/noise.ts';

export class NothingToChoose extends Error {}

export type Dice = ReturnType<typeof createDice>;

/** The same seed always throws the same numbers. */
export function createDice(seed: string) {
  let count = 0;
  const next = () => noiseOf(`${seed} ${(count += 1)}`);
  /** Both ends are included. */
  const between = (min: number, max: number) => min + Math.floor(next() * (max - min + 1));
  return {
    between,
    happens: (probability: number) => next() < probability,
    /** Throws `NothingToChoose` if there is nothing. */
    pick<T>(choices: readonly T[]): T {
      if (!choices.length) throw new NothingToChoose('There is nothing to choose from');
      return choices[between(0, choices.length - 1)] as T;
    },
  };
}
