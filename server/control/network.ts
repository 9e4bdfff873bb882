import { faultKinds } from '../http/network.ts';
import { MINUTE_MS } from '../world/clock.ts';
import type { World } from '../world/world.ts';
import { type Commands, InvalidInput, flag, integer, oneOf, text } from './input.ts';

const MAX_COUNT = 1000;
const MAX_DELAY_MS = 2 * MINUTE_MS;

export const networkCommands: Commands = {
  'set-network': (world, { isOnline }) => {
    world.isOnline = flag(isOnline);
  },
  /** See `Fault` for the fields. */
  'add-fault': (
    world,
    { kind, operation = '*', count = 1, delayMs = 5000, message = 'Simulated failure' },
  ) => {
    const fault = {
      kind: oneOf(kind, faultKinds),
      operation: text(operation),
      count: integer(count, 1, MAX_COUNT),
      delayMs: integer(delayMs, 0, MAX_DELAY_MS),
      message: text(message),
    };
    if (['graphql-error', 'empty'].includes(fault.kind) && fault.operation.startsWith('/')) {
      throw new InvalidInput('This fault needs the name of an operation, not a path');
    }
    world.faults.push(fault);
  },
  'clear-faults': (world) => {
    world.faults = [];
  },
};

export const describeNetwork = ({ isOnline, faults, seenOperations }: World) => ({
  isOnline,
  faults,
  seenOperations: [...seenOperations].toSorted(),
});
