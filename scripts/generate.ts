import { generateIcons } from './generate/generateIcons.ts';
import { generateOperations } from './generate/generateOperations.ts';
import { generateCatalogs } from './messages/catalogs.ts';

/** Writes every file that others are made from; they are not committed. */
export async function generateAll(): Promise<void> {
  generateIcons();
  generateCatalogs();
  await generateOperations();
}

if (import.meta.main) await generateAll();
