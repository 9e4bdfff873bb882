import { globSync } from 'node:fs';
import { basename } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import { generateAll } from './generate.ts';
import { measureColdStart } from './measureColdStart.ts';
import { resolve } from './testing/resolve.ts';

/** A ratio or a time, and what it may be at the most. */
export interface Measurement {
  name: string;
  measured: number;
  bound: number;
  unit: string;
}

type Measure = () => Promise<Measurement | Measurement[]>;

const OUTPUT = 'dist/bench';

/** Each file of `scripts/bench` measures one thing, bundled as the app is. */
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
      // Some native modules import types by name from files that no longer have them.
      rolldownOptions: { shimMissingExports: true },
    },
  });
  const bundle = pathToFileURL(`${OUTPUT}/${basename(file, '.ts')}.js`).href;
  return ((await import(bundle)) as { default: Measure }).default;
}

if (import.meta.main) {
  await generateAll();
  const ofAppCode = globSync('scripts/bench/*.ts')
    .sort()
    .map((file) => async () => (await load(file))());
  for (const measure of [...ofAppCode, measureColdStart]) {
    for (const { name, measured, bound, unit } of [await measure()].flat()) {
      const within = measured <= bound;
      const figures = `${measured.toFixed(2)} ${unit} (at most ${bound})`;
      console.log(`${within ? 'ok  ' : 'OVER'} ${name}: ${figures}`);
      if (!within) process.exitCode = 1;
    }
  }
}
