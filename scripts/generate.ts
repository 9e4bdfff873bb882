import { generateOperations } from './generateOperations.ts';

/** Writes every file that others are made from; they are not committed. */
export async function generateAll(): Promise<void> {
  await generateOperations();
}

if (import.meta.main) await generateAll();
