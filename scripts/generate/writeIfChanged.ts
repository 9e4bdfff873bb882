import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';

/**
 * Leaves an equal file alone, so that watchers and build stamps see no change. Another one changes
 * in one step: a build or a test may be reading it.
 */
export function writeIfChanged(file: string, text: string): void {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  const written = `${file}.${process.pid}`;
  writeFileSync(written, text);
  renameSync(written, file);
}
