import {
  type PayloadAction,
  type SerializedError,
  createSlice,
  current,
  original,
} from '@reduxjs/toolkit';
import { mapValues } from 'es-toolkit/object/mapValues';
import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import { keepUnchanged } from '@/lib/keepUnchanged';
import { updateHubState } from '@/state/hub/hubSlice';
import type { HiddenCampaigns } from '@/state/storage/storage';
import { mayChangeOffers } from '../createOfferThunk';
import { isSponsoredProductsCacheExpired } from '../sponsored/fetchSponsoredProducts';
import type {
  CampaignScreenData,
  CategorySchedulesData,
  EditorialContainer,
  EditorialGroupsData,
} from './editorialRecords';
import { fetchActiveOrderEditorials } from './fetchActiveOrderEditorials';
import { forkWidgetPressEvent } from './forkWidgetPressEvent';
import { type CampaignRankings, resortedProducts } from './resortedProducts';
import type { CurrentUserSurvey } from './userSurvey';

/** The rows of one screen. */
interface ScreenData {
  containers: EditorialContainer[];
  isNewUserScheduleView: boolean;
}

interface PressedCampaign {
  timestamp: number;
  rankings?: CampaignRankings;
}

export interface EditorialsState {
  /** The home screen's rows. */
  editorialGroupsData: ScreenData;
  activeOrderEditorialGroupsData: ScreenData;
  categoryEditorialGroupsData: ScreenData & Pick<CategorySchedulesData, 'categoryContainers'>;
  cartEditorialGroupsData: ScreenData;
  searchEditorialGroupsData: ScreenData;
  /** The campaigns of every screen. */
  campaignsScreenData: Record<string, CampaignScreenData>;
  /** Whether home is waiting for its schedule. */
  editorialGroupsDataLoading: boolean;
  activeOrderEditorialsLoading: boolean;
  /** Whether the schedule of the cart, the categories or the search is loading or has failed. */
  areSchedulesMissing: boolean;
  /** A staff setting. */
  showHiddenCampaigns: boolean;
  /** By campaign; false for one that a link has revealed. */
  hiddenCampaigns: HiddenCampaigns;
  /** In milliseconds. */
  settings: { pollInterval: number };
  /** The re-sort of a pressed campaign; one at a time. */
  topSort: {
    status: 'idle' | 'pending';
    loading: boolean;
    currentRequestId?: string;
    campaignId?: string;
    error: SerializedError | null;
    /** When each campaign was last pressed, and the order that it has had since then. */
    data: Record<string, PressedCampaign>;
  };
  currentUserSurvey: CurrentUserSurvey;
}

const noRows: ScreenData = { containers: [], isNewUserScheduleView: false };

const initialState: EditorialsState = {
  editorialGroupsData: noRows,
  activeOrderEditorialGroupsData: noRows,
  categoryEditorialGroupsData: { ...noRows, categoryContainers: {} },
  cartEditorialGroupsData: noRows,
  searchEditorialGroupsData: noRows,
  campaignsScreenData: {},
  editorialGroupsDataLoading: false,
  activeOrderEditorialsLoading: false,
  areSchedulesMissing: false,
  showHiddenCampaigns: false,
  hiddenCampaigns: {},
  settings: { pollInterval: 300_000 },
  topSort: { status: 'idle', loading: false, error: null, data: {} },
  currentUserSurvey: { progress: 0, selectedQuestionIndex: 0, hasError: false },
};

type ScreenKey =
  | 'editorialGroupsData'
  | 'activeOrderEditorialGroupsData'
  | 'categoryEditorialGroupsData'
  | 'cartEditorialGroupsData'
  | 'searchEditorialGroupsData';

/**
 * Unchanged rows keep their identity, so that only changed ones render again. A schedule knows nothing
 * of the rankings of pressed campaigns, so they are applied to each.
 */
function showRows(
  state: EditorialsState,
  screen: ScreenKey,
  { containers, campaignsScreenData }: Omit<EditorialGroupsData, 'isNewUserScheduleView'>,
): void {
  const before = original(state) ?? state;
  const pressed = current(state.topSort.data);
  state[screen].containers = keepUnchanged(
    before[screen].containers,
    containers.map((row) => ({
      ...row,
      campaignsWidgetData: row.campaignsWidgetData.map((campaign) => ({
        ...campaign,
        products: inRankedOrder(campaign.products, pressed[campaign.id]),
      })),
    })),
  );
  state.campaignsScreenData = keepUnchanged(before.campaignsScreenData, {
    ...before.campaignsScreenData,
    ...mapValues(campaignsScreenData, (campaign) => ({
      ...campaign,
      data: campaign.data && inRankedOrder(campaign.data, pressed[campaign.id]),
    })),
  });
}

function inRankedOrder(products: CampaignProduct[], pressed?: PressedCampaign): CampaignProduct[] {
  if (!pressed?.rankings || isSponsoredProductsCacheExpired(pressed.timestamp)) return products;
  return resortedProducts(products, pressed.rankings);
}

export const editorialsSlice = createSlice({
  name: 'editorials',
  initialState,
  reducers: {
    setEditorialGroupsData: (state, { payload }: PayloadAction<EditorialGroupsData>) => {
      showRows(state, 'editorialGroupsData', payload);
      state.editorialGroupsData.isNewUserScheduleView = payload.isNewUserScheduleView;
    },
    setCategoryEditorialGroupsData: (state, { payload }: PayloadAction<CategorySchedulesData>) => {
      showRows(state, 'categoryEditorialGroupsData', payload);
      const { categoryContainers } = (original(state) ?? state).categoryEditorialGroupsData;
      state.categoryEditorialGroupsData.categoryContainers = keepUnchanged(
        categoryContainers,
        payload.categoryContainers,
      );
    },
    setCartEditorialGroupsData: (state, { payload }: PayloadAction<EditorialGroupsData>) =>
      showRows(state, 'cartEditorialGroupsData', payload),
    setSearchEditorialGroupsData: (state, { payload }: PayloadAction<EditorialGroupsData>) =>
      showRows(state, 'searchEditorialGroupsData', payload),
    setEditorialGroupsDataLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.editorialGroupsDataLoading = payload;
    },
    setAreSchedulesMissing: (state, { payload }: PayloadAction<boolean>) => {
      state.areSchedulesMissing = payload;
    },
    setShowHiddenCampaigns: (state, { payload }: PayloadAction<boolean>) => {
      state.showHiddenCampaigns = payload;
    },
    setHiddenCampaigns: (state, { payload }: PayloadAction<HiddenCampaigns>) => {
      state.hiddenCampaigns = payload;
    },
    setCurrentUserSurvey: (state, { payload }: PayloadAction<CurrentUserSurvey>) => {
      state.currentUserSurvey = payload;
    },
    /** Like `setCurrentUserSurvey`, but for the customer's own input, which analytics tracks. */
    updateCurrentUserSurvey: (state, { payload }: PayloadAction<CurrentUserSurvey>) => {
      state.currentUserSurvey = payload;
    },
    clearActiveOrderEditorialsState: (state) => {
      state.activeOrderEditorialGroupsData = initialState.activeOrderEditorialGroupsData;
      state.activeOrderEditorialsLoading = false;
    },
    clearCategoryEditorialsState: (state) => {
      state.categoryEditorialGroupsData = initialState.categoryEditorialGroupsData;
    },
    clearCartEditorialsState: (state) => {
      state.cartEditorialGroupsData = initialState.cartEditorialGroupsData;
    },
    clearCurrentUserSurvey: (state) => {
      state.currentUserSurvey = initialState.currentUserSurvey;
    },
  },
  extraReducers: (builder) => {
    const idle = {
      status: 'idle',
      loading: false,
      currentRequestId: undefined,
      campaignId: undefined,
    } as const;
    builder
      .addCase(fetchActiveOrderEditorials.pending, (state) => {
        state.activeOrderEditorialsLoading = true;
      })
      .addCase(fetchActiveOrderEditorials.rejected, (state) => {
        state.activeOrderEditorialsLoading = false;
      })
      .addCase(fetchActiveOrderEditorials.fulfilled, (state, { payload }) => {
        state.activeOrderEditorialsLoading = false;
        if (payload) showRows(state, 'activeOrderEditorialGroupsData', payload);
        else state.activeOrderEditorialGroupsData.containers = [];
      })
      .addCase(forkWidgetPressEvent.pending, ({ topSort }, { meta }) => {
        if (topSort.status !== 'idle') return;
        const { requestId: currentRequestId, arg } = meta;
        const campaignId = arg.id;
        Object.assign(topSort, { status: 'pending', loading: true, currentRequestId, campaignId });
      })
      .addCase(forkWidgetPressEvent.fulfilled, (state, { meta, payload }) => {
        if (state.topSort.currentRequestId !== meta.requestId) return;
        Object.assign(state.topSort, idle);
        const { id } = meta.arg;
        if (!id) return;
        const { containers } = state.editorialGroupsData;
        const isOnHome = containers.some((row) =>
          row.campaignsWidgetData.some((campaign) => campaign.id === id),
        );
        state.topSort.data[id] = {
          timestamp: Date.now(),
          rankings: isOnHome ? payload : undefined,
        };
        if (!payload || !isOnHome) return;
        const { editorialGroupsData, campaignsScreenData } = original(state) ?? state;
        showRows(state, 'editorialGroupsData', { ...editorialGroupsData, campaignsScreenData });
      })
      .addCase(forkWidgetPressEvent.rejected, ({ topSort }, { meta, error }) => {
        if (topSort.currentRequestId === meta.requestId) Object.assign(topSort, idle, { error });
      })
      .addMatcher(mayChangeOffers, (state, action) => {
        Object.assign(state.topSort, idle);
        // On return to the foreground the hub is confirmed, and its campaigns stay as they are.
        const isSameHub = updateHubState.match(action) && !action.payload.hubId;
        if (!isSameHub) state.topSort.data = {};
        state.activeOrderEditorialsLoading = false;
      });
  },
});

export const {
  setEditorialGroupsData,
  setCategoryEditorialGroupsData,
  setCartEditorialGroupsData,
  setSearchEditorialGroupsData,
  setEditorialGroupsDataLoading,
  setAreSchedulesMissing,
  setShowHiddenCampaigns,
  setHiddenCampaigns,
  setCurrentUserSurvey,
  updateCurrentUserSurvey,
  clearActiveOrderEditorialsState,
  clearCategoryEditorialsState,
  clearCartEditorialsState,
  clearCurrentUserSurvey,
} = editorialsSlice.actions;
