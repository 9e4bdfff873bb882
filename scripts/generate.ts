import { generateIcons } from './generateIcons.ts';
import { generateOperations } from './generateOperations.ts';
import { generateCatalogs } from './messagesCatalogs.ts';

/** Writes every file that others are made from; they are not committed. */
export async function generateAll(): Promise<void> {
  generateIcons();
  generateCatalogs();
  await generateOperations();
}

if (import.meta.main) await generateAll();
