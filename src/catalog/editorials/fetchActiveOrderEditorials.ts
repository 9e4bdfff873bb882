import { fetchGetCurrentActiveOrderSchedule } from '@/api/services/catalog';
import { fetchHubDataByCoordinatesFromHubConfig } from '@/api/services/hub';
import { createHubThunk } from '@/state/hub/createHubThunk';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import type { EditorialGroupsData } from './editorialRecords';
import { parseEditorialGroups } from './parseEditorialGroups';
import { WidgetTypes } from './widgetTypes';

const shownTypes: string[] = [WidgetTypes.DEEPLINK, WidgetTypes.SURVEYS_WIDGET];

/** Loads the widgets of the active-order screen; undefined when no hub serves the address. */
export const fetchActiveOrderEditorials = createHubThunk(
  'editorials/fetchActiveOrderEditorials',
  async (_: void, { getState }): Promise<EditorialGroupsData | undefined> => {
    const { lat, lng } = selectDeliveryAddress(getState());
    if (!lat || !lng) return undefined;
    const lookup = await fetchHubDataByCoordinatesFromHubConfig(String(lat), String(lng));
    const { id, timeZone } = lookup.data?.hubByCoordinates ?? {};
    if (!id || !timeZone) return undefined;
    const { data } = await fetchGetCurrentActiveOrderSchedule(id, timeZone);
    const groups = data?.getCurrentActiveOrderSchedule;
    if (!groups) return undefined;
    return parseEditorialGroups(groups.filter(({ container }) => shownTypes.includes(container.id)))
      .editorialGroupsData;
  },
);
