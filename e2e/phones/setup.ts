import { beforeEach } from 'vitest';
import { simulate } from './runtime/simulate.ts';

/** A Wednesday morning in São Paulo, when the store is open. */
const START = Date.parse('2027-03-10T13:00:00Z');

beforeEach(() => simulate({ seed: 1, startAt: START }));
