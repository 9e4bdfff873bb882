import type { EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { WidgetTypes, isSwimlane } from '@/catalog/editorials/widgetTypes';
import type { SwimlaneHandle } from '@/ui';
import type { CarouselHandle } from '../eggBanner/LoopingCarousel';

export type RowHandle = SwimlaneHandle | CarouselHandle;
export type RowHandles = ReturnType<typeof createRowHandles>;

function keyOf({ containerType, editorialId, campaignsWidgetData }: EditorialContainer): string {
  if (containerType === WidgetTypes.BUY_AGAIN) return WidgetTypes.BUY_AGAIN;
  // The product lanes of one group share their `editorialId`.
  return (isSwimlane(containerType) && campaignsWidgetData[0]?.id) || editorialId;
}

/** The handles of the mounted row widgets, so that the feed can ask what each shows. */
export function createRowHandles() {
  const handles = new Map<string, RowHandle>();
  const laneOf = (row: EditorialContainer) => {
    const handle = handles.get(keyOf(row));
    return handle && 'getData' in handle ? handle : undefined;
  };
  return {
    laneOf,
    /** The `ref` to give to the row's widget. */
    slotOf: (row: EditorialContainer) => (handle: RowHandle | null) => {
      if (handle) handles.set(keyOf(row), handle);
      else handles.delete(keyOf(row));
    },
    visiblePositions(row: EditorialContainer): number[] {
      if (row.containerType !== WidgetTypes.X_LARGE_EGG_BANNER) {
        return laneOf(row)?.getVisibleIndices() ?? [];
      }
      const handle = handles.get(keyOf(row));
      return [handle && 'getCurrentIndex' in handle ? handle.getCurrentIndex() : 0];
    },
  };
}
