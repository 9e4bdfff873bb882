import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';

/**
 * Skips an unchanged file, so that watchers and build stamps see no change. Writes atomically,
 * because a build or a test may be reading the file.
 */
export function writeIfChanged(file: string, text: string): void {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  const written = `${file}.${process.pid}`;
  writeFileSync(written, text);
  renameSync(written, file);
}
