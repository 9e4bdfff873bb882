import type { ProductLookup } from '@/api/parsers/products/productRecords';
import type { EditorialContainer } from '@/catalog/editorials/editorialRecords';
import {
  selectEditorialGroupsData,
  selectEditorialGroupsDataLoading,
} from '@/catalog/editorials/editorialsSelectors';
import { WidgetTypes, isSwimlane } from '@/catalog/editorials/widgetTypes';
import { selectInventoryLookupFn, selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { getErrorWidgetData } from '@/catalog/schedules/useHomeSchedules';
import { keepPlaces } from '@/lib/keepPlaces';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { WHOLE_SCREEN, stillShown } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';

type Rows = EditorialContainer[];

/** The home's rows. When the skeleton lifts before there are any, the error row stands for them. */
export function useFeedRows(
  isFeedLoading: boolean,
  isCovered: () => boolean,
): { containers: Rows } {
  const { containers, isNewUserScheduleView } = useAppSelector(selectEditorialGroupsData);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const isScheduleLoading = useAppSelector(selectEditorialGroupsDataLoading);
  // The schedule is only requested once the catalogue has loaded.
  const isMissing = !isInventoryLoaded || isScheduleLoading;
  const isBlank = !isFeedLoading && isMissing && containers.length === 0;
  const latest = isBlank ? getErrorWidgetData().editorialGroupsData.containers : containers;
  return { containers: useKeptRows(latest, isNewUserScheduleView, isCovered) };
}

const isError = ({ containerType }: EditorialContainer) =>
  containerType === WidgetTypes.VOND_ERROR_BANNER;

/** A row that shows another campaign's products is another lane. */
const isSameRow = (a: EditorialContainer, b: EditorialContainer) =>
  a.editorialId === b.editorialId &&
  (!isSwimlane(a.containerType) || a.campaignsWidgetData[0]?.id === b.campaignsWidgetData[0]?.id);

const keepRows = (shown: Rows, latest: Rows) =>
  [...shown, ...latest].some(isError) ? latest : keepPlaces(shown, latest, Infinity, isSameRow);

/** A row that the schedule no longer has, with present prices and stock. */
const withPresentStock = (row: EditorialContainer, lookUp: ProductLookup): EditorialContainer => ({
  ...row,
  campaignsWidgetData: row.campaignsWidgetData.map((campaign) => ({
    ...campaign,
    products: campaign.products.map((product) => stillShown(product, lookUp)),
  })),
});

/**
 * Rows that a poll adds, moves or removes while the customer looks at home must not move what a finger
 * aims at: new ones come last, until home is covered or another screen is open. But a customer who has
 * signed in must not be left with the offers for newcomers, however late the others are.
 */
function useKeptRows(latest: Rows, isForNewcomers: boolean, isCovered: () => boolean): Rows {
  const hubId = useAppSelector(selectHubId);
  const shown = useHeldInSight(latest, WHOLE_SCREEN, {
    isCovered,
    keep: keepRows,
    owner: isForNewcomers ? `${hubId} for newcomers` : hubId,
  });
  const isHeld = shown !== latest;
  const lookUp = useAppSelector((state) => (isHeld ? selectInventoryLookupFn(state) : undefined));
  if (!lookUp) return shown;
  return shown.map((row) =>
    latest.some((other) => isSameRow(row, other)) ? row : withPresentStock(row, lookUp),
  );
}
