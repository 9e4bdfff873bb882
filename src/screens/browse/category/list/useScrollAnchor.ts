import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { RecyclingListHandle } from '@/ui';
import type { SubCategoryPosition } from '../model/listItems';

/** Keeps the sub-category on screen in its place when a refresh adds or removes rows above it. */
export function useScrollAnchor(
  list: RefObject<RecyclingListHandle | null>,
  positions: readonly SubCategoryPosition[],
): void {
  const previous = useRef(positions);
  useLayoutEffect(() => {
    const offset = list.current?.getOffset() ?? 0;
    // The scroll offset is rounded to whole pixels.
    const before = previous.current.findLast(({ yOffset }) => yOffset <= offset + 1);
    previous.current = positions;
    const after = positions.find(
      ({ id, categoryId }) => id === before?.id && categoryId === before.categoryId,
    );
    if (before && after && after.yOffset !== before.yOffset) {
      list.current?.scrollBy(after.yOffset - before.yOffset);
    }
  }, [list, positions]);
}
