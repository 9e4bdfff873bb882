/*
 * Builds the app once, then runs the chosen benchmarks one after another in a shared browser and
 * prints their measurements. Names on the command line choose the benchmarks; without names all of
 * them run. The exit code is 1 if a measurement misses its bound and 2 if a name is unknown.
 */
import { loadavg } from 'node:os';
import { measureCatalogue } from './bench/catalogue.ts';
import { measureColdStart } from './bench/coldStart.ts';
import { measureHeap } from './bench/heap.ts';
import { type Benchmark, describe, isWithinBound } from './bench/measurement.ts';
import { measureOpenings } from './bench/openings.ts';
import { measurePhones } from './bench/phones.ts';
import { measureRenders } from './bench/renders.ts';
import { measureScrolling } from './bench/scrolling.ts';
import { measureTaps } from './bench/taps.ts';
import { launchBrowser } from './build/browser.ts';
import { buildApp } from './build/buildApp.ts';

const benchmarks: Record<string, Benchmark> = {
  catalogue: measureCatalogue,
  taps: measureTaps,
  renders: measureRenders,
  scrolling: measureScrolling,
  openings: measureOpenings,
  start: measureColdStart,
  heap: measureHeap,
  phones: measurePhones,
};

const names = Object.keys(benchmarks);
const chosen = process.argv.length > 2 ? process.argv.slice(2) : names;
// Checked before the build, so that a mistyped name fails at once.
if (chosen.some((name) => !names.includes(name))) {
  console.error(`Usage: npm run bench -- [${names.join('] [')}]`);
  process.exit(2);
}

await buildApp();
const browser = await launchBrowser();
try {
  // The table sets the order, and a name given twice still runs once.
  for (const [name, measure] of Object.entries(benchmarks)) {
    if (!chosen.includes(name)) continue;
    const measurements = await measure(browser);
    console.log(`\n${name} (load average ${loadavg()[0]?.toFixed(1)})`);
    for (const measurement of measurements) console.log(describe(measurement));
    // Setting the code instead of exiting lets the remaining benchmarks run and the browser close.
    if (!measurements.every(isWithinBound)) process.exitCode = 1;
  }
} finally {
  await browser.close();
}
