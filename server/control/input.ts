import type { World } from '../world/world.ts';

/** A command's JSON body, not validated yet. */
export type Input = Record<string, unknown>;

/** By name: "set-stock" is `POST /control/set-stock`. */
export type Commands = Record<string, (world: World, input: Input) => void>;

/** Becomes a 400 response with this message. */
export class InvalidInput extends Error {}

function refuse(value: unknown, expected: string): never {
  throw new InvalidInput(`Expected ${expected}, got ${JSON.stringify(value) ?? 'nothing'}`);
}

export function text(value: unknown): string {
  return typeof value === 'string' ? value : refuse(value, 'a text');
}

export function flag(value: unknown): boolean {
  return typeof value === 'boolean' ? value : refuse(value, 'true or false');
}

export function oneOf<Choice extends string>(value: unknown, choices: readonly Choice[]): Choice {
  return (
    choices.find((choice) => choice === value) ?? refuse(value, `one of ${choices.join(', ')}`)
  );
}

export function integer(value: unknown, min: number, max: number): number {
  const isValid =
    typeof value === 'number' && Number.isInteger(value) && value >= min && value <= max;
  return isValid ? value : refuse(value, `a whole number from ${min} to ${max}`);
}

export function record(value: unknown): Input {
  const isValid = typeof value === 'object' && value !== null && !Array.isArray(value);
  return isValid ? (value as Input) : refuse(value, 'an object');
}
