import crypto from 'node:crypto';
import { syncBuiltinESMExports } from 'node:module';
import { noiseOf } from '../../../server/seeds/noise.ts';
import { simulateTime } from './clock.ts';
import { simulateNetwork } from './network.ts';

/** Makes the random numbers and ids of this process follow from `seed`. */
function seedRandom(seed: number): void {
  let count = 0;
  const random = () => noiseOf(`${seed} ${(count += 1)}`);
  const randomInt = (max: number) => Math.floor(random() * max);
  const randomBytes = (size: number) =>
    Buffer.from(Array.from({ length: size }, () => randomInt(256)));
  const randomUUID = () =>
    randomBytes(16)
      .toString('hex')
      .replace(/(.{8})(.{4}).(.{3}).(.{3})(.{12})/, '$1-$2-4$3-8$4-$5');
  Math.random = random;
  Object.assign(crypto, { randomBytes, randomInt, randomUUID });
  syncBuiltinESMExports();
}

/**
 * From now on this process's time, random numbers and network are simulated, for the phones and for
 * the server that they reach. The same seed, time and steps give the same run. Called again, it
 * starts over.
 */
export function simulate({ seed, startAt }: { seed: number; startAt: number }): void {
  simulateTime(startAt);
  seedRandom(seed);
  simulateNetwork();
}
