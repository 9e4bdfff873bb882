import type { Browser } from 'playwright-core';

export type Measurement = {
  name: string;
  measured: number;
  unit: string;
  /** The figures that `measured` was computed from. */
  detail?: string;
} & ({ atMost: number } | { atLeast: number });

export type Benchmark = (browser: Browser) => Promise<Measurement[]>;

export const isWithinBound = (line: Measurement) =>
  'atMost' in line ? line.measured <= line.atMost : line.measured >= line.atLeast;

export function describe(line: Measurement): string {
  const bound = 'atMost' in line ? `at most ${line.atMost}` : `at least ${line.atLeast}`;
  const figure = `${Number(line.measured.toPrecision(4))} ${line.unit}`;
  const detail = line.detail ? `; ${line.detail}` : '';
  return `${isWithinBound(line) ? 'ok  ' : 'FAIL'} ${line.name}: ${figure} (${bound}${detail})`;
}

export const sum = (values: number[]) => values.reduce((a, b) => a + b, 0);

const mean = (values: number[]) => sum(values) / values.length;

export const median = (values: number[]) =>
  values.toSorted((a, b) => a - b)[values.length >> 1] ?? NaN;

export const inMs = (times: number[]) => `${times.map(Math.round).join(', ')} ms`;

/** Compares the times of one action in the large and in the usual catalogue. */
export const growthOf = (name: string, large: number[], usual: number[]): Measurement => ({
  name: `${name} with 10,000 products, mean`,
  measured: mean(large) / mean(usual),
  unit: '× that with 1,500',
  atMost: 1.5,
  detail: `${inMs([mean(large)])} against ${inMs([mean(usual)])}`,
});
