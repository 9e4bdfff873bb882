import { spawnSync } from 'node:child_process';
import {
  chmodSync,
  existsSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { brotliDecompressSync } from 'node:zlib';
import { type Browser, type LaunchOptions, chromium } from 'playwright-core';

const packed = fileURLToPath(
  new URL('../../node_modules/@sparticuz/chromium/bin/', import.meta.url),
);
const unpacked = fileURLToPath(new URL('../../node_modules/.cache/chromium/', import.meta.url));

/** Unpacks the Chromium that came with the install; several runs may do so at once. */
function packagedChromium(): string {
  const executable = join(unpacked, 'chromium');
  if (existsSync(executable)) return executable;
  const folder = `${unpacked.slice(0, -1)}-${process.pid}`;
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'chromium'), unpackFile('chromium.br'));
  chmodSync(join(folder, 'chromium'), 0o755);
  for (const name of ['fonts', 'al2023']) {
    spawnSync('tar', ['-x', '-C', folder], { input: unpackFile(`${name}.tar.br`) });
  }
  try {
    renameSync(folder, unpacked);
  } catch {
    rmSync(folder, { recursive: true });
  }
  return executable;
}

const unpackFile = (name: string) => brotliDecompressSync(readFileSync(join(packed, name)));

function launchOptions(): LaunchOptions {
  if (process.env.CHROME_PATH) return { executablePath: process.env.CHROME_PATH };
  if (process.platform !== 'linux' || process.arch !== 'x64') return { channel: 'chrome' };
  const executablePath = packagedChromium();
  // Minimal Linux images lack libraries that Chromium needs; the package includes them.
  const hasLibraries = spawnSync(executablePath, ['--version']).status === 0;
  return {
    executablePath,
    env: hasLibraries ? process.env : { ...process.env, LD_LIBRARY_PATH: join(unpacked, 'lib') },
  };
}

/** Launches CHROME_PATH, the packaged Chromium, or the installed Chrome. */
export async function launchBrowser(): Promise<Browser> {
  try {
    return await chromium.launch({ ...launchOptions(), args: ['--font-render-hinting=none'] });
  } catch (error) {
    throw new Error(
      'No browser could be started: install Chrome, or name one with CHROME_PATH=/path/to/chrome',
      { cause: error },
    );
  }
}
