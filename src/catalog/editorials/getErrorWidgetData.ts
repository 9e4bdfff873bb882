import { WidgetTypes } from '@/state/enumerations';
import type { ParsedSchedule } from './editorialRecords';

const errorWidgetData: ParsedSchedule = {
  editorialGroupsData: {
    containers: [
      {
        containerType: WidgetTypes.VOND_ERROR_BANNER,
        campaignsWidgetData: [],
        editorialId: 'ERROR_WIDGET',
      },
    ],
    campaignsScreenData: {},
    isNewUserScheduleView: false,
  },
  hiddenCampaignsMap: {},
};

/** What home shows when it has no schedule: one row that says so. */
export const getErrorWidgetData = () => errorWidgetData;
