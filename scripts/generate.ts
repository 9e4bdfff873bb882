import { generateIcons } from './generate/generateIcons.ts';
import { generateOperations } from './generate/generateOperations.ts';
import { generateResolverTypes } from './generate/generateResolverTypes.ts';
import { generateCatalogs } from './messages/catalogs.ts';

/** Writes the `*.generated.ts` files, which are not committed. */
export async function generateAll(): Promise<void> {
  generateIcons();
  generateCatalogs();
  await generateOperations();
  await generateResolverTypes();
}

if (import.meta.main) await generateAll();
