import { simulate } from './runtime/simulate.ts';

/** A Wednesday morning in São Paulo, when the store is open. */
simulate({ seed: 1, startAt: Date.parse('2027-03-10T13:00:00Z') });
