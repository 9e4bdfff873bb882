/*
 * Reads each GraphQL schema file in this module's own folder into one string each.
 */
import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

export function readTypeDefs(): string[] {
  return readdirSync(import.meta.dirname)
    .filter((name) => name.endsWith('.graphql'))
    .map((name) => readFileSync(join(import.meta.dirname, name), 'utf8'));
}
