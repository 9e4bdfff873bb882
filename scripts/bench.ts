import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import { measureBrowsing } from './bench/browsing.ts';
import { measureColdStart } from './bench/coldStart.ts';
import { generateAll } from './generate.ts';
import { resolve } from './testing/resolve.ts';

/** A measured ratio or time, and its upper bound. */
export interface Measurement {
  name: string;
  measured: number;
  bound: number;
  unit: string;
}

type Measure = () => Promise<Measurement | Measurement[]>;

const OUTPUT = 'dist/bench';

/** Bundles a benchmark that imports app code, in production mode, and loads it. */
async function load(file: string): Promise<Measure> {
  await build({
    configFile: false,
    logLevel: 'error',
    resolve,
    define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
    ssr: { noExternal: true, external: ['playwright-core'] },
    build: {
      ssr: file,
      outDir: OUTPUT,
      emptyOutDir: false,
      minify: false,
      // Some React Native packages import type names that do not exist at run time.
      rolldownOptions: { shimMissingExports: true },
    },
  });
  const bundle = pathToFileURL(`${OUTPUT}/${basename(file, '.ts')}.js`).href;
  return ((await import(bundle)) as { default: Measure }).default;
}

if (import.meta.main) {
  await generateAll();
  // Those that drive a browser import no app code, so they are not bundled.
  const bundled = globSync('scripts/bench/*.ts', { exclude: ['**/browsing.ts', '**/coldStart.ts'] })
    .sort()
    .map((file) => async () => (await load(file))());
  for (const measure of [...bundled, measureColdStart, measureBrowsing]) {
    for (const { name, measured, bound, unit } of [await measure()].flat()) {
      const within = measured <= bound;
      const figures = `${measured.toFixed(2)} ${unit} (at most ${bound})`;
      console.log(`${within ? 'ok  ' : 'OVER'} ${name}: ${figures}`);
      if (!within) process.exitCode = 1;
    }
  }
}
