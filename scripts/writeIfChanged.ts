import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/** Leaves an equal file alone, so that watchers and build stamps see no change. */
export function writeIfChanged(file: string, text: string): void {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  writeFileSync(file, text);
}
