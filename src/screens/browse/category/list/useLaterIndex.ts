import { useStableCallback } from '@/lib/useStableCallback';
import { type SubCategoryPosition, subCategoryKey } from '../model/listItems';

/**
 * Returns a function that defers what is to happen to the sub-category at an index. By then a
 * refresh may have given it another index, or taken it away.
 */
export function useLaterIndex(positions: readonly SubCategoryPosition[]) {
  const indexOf = useStableCallback((key: string) =>
    positions.findIndex((position) => subCategoryKey(position) === key),
  );
  return (index: number, defer: (task: () => void) => unknown, act: (index: number) => void) => {
    const position = positions[index];
    if (!position) return;
    const key = subCategoryKey(position);
    defer(() => {
      const indexNow = indexOf(key);
      if (indexNow >= 0) act(indexNow);
    });
  };
}
