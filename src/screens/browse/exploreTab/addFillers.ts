import type { CategorySummary } from '@/api/parsers/products/productRecords';

export type GridEntry = Pick<CategorySummary, 'id'> & Partial<CategorySummary>;

const FILLER: GridEntry = { id: 'filler' };

export const isFiller = (entry: GridEntry) => entry === FILLER;

/** Completes the last row with empty cells, which keep its categories in their columns. */
export function addFillers(categories: readonly GridEntry[], numColumns: number): GridEntry[] {
  const missing = (numColumns - (categories.length % numColumns)) % numColumns;
  return [...categories, ...Array.from({ length: missing }, () => FILLER)];
}
