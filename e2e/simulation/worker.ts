import type { Traits } from './Customer.ts';
import { play } from './play.ts';

export interface Task {
  seed: number;
  traits: Partial<Traits>;
}

export interface Outcome extends Task {
  paidCount: number;
  complaints: string[];
  story: string[];
}

// Plays one customer after another, as `scripts/simulate.ts` sends them.
process.on('message', ({ seed, traits }: Task) => {
  void play(seed, traits).then(({ paidCount, complaints, story }) =>
    process.send?.({ seed, traits, paidCount, complaints, story } satisfies Outcome),
  );
});
