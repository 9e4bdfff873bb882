import { type PayloadAction, createSlice } from '@reduxjs/toolkit';
import { buildSettings } from '@/platform/buildSettings';
import { declareAsyncAction } from '../access';
import { AssortmentType, type HubState } from '../schemaEnums.generated';
import { createHubLookupThunk } from './createHubThunk';
import type {
  DeliveryAddress,
  DeliveryConfiguration,
  HubConfiguration,
  HubEta,
  InactiveHub,
} from './hubTypes';

export interface HubSliceState {
  /** Absent after a switch to an assortment that no hub serves. */
  hubId?: string;
  hubState?: HubState;
  hubIdPlus: string;
  apiUrl: string;
  deliveryAddress: DeliveryAddress;
  hubCurrencyCode: string;
  deliveryConfiguration?: DeliveryConfiguration;
  hubConfiguration: HubConfiguration;
  hubEta?: HubEta | null;
  /** The assortment that serves the customer now. */
  currentAssortment: AssortmentType;
  /** The one that the customer chose, while it does not deliver; it returns as soon as it does. */
  awaitedAssortment?: AssortmentType;
  /** True from the customer's choice of the other assortment until it is applied. */
  currentAssortmentSwitching: boolean;
  inactiveHub: InactiveHub;
  fetchInactiveHubConfigLoading: boolean;
  timeZone?: string;
  /** How many screens need the hub to stay; see `useHubHold`. */
  holds: number;
}

export type HubStateUpdate = {
  [
    Field in
      | 'hubId'
      | 'hubState'
      | 'apiUrl'
      | 'deliveryAddress'
      | 'hubCurrencyCode'
      | 'deliveryConfiguration'
      | 'hubConfiguration'
      | 'inactiveHub'
      | 'timeZone'
      | 'currentAssortment'
      | 'awaitedAssortment'
  ]?: HubSliceState[Field] | null;
} & {
  /** The assortment that the hub was found for; the current one when absent. */
  assortment?: AssortmentType;
};

export const hubEtaLookup = declareAsyncAction<HubEta | null>(
  'hub/fetchHubEta',
  createHubLookupThunk,
);
export const inactiveHubLookup = declareAsyncAction<InactiveHub>(
  'hub/fetchInactiveHubConfig',
  createHubLookupThunk,
);

const initialState: HubSliceState = {
  hubId: '',
  hubIdPlus: '',
  apiUrl: buildSettings.API_URL,
  deliveryAddress: {},
  hubCurrencyCode: '',
  deliveryConfiguration: {},
  hubConfiguration: { appVersionMobileVerification: '', deliveryAreaName: '' },
  currentAssortment: AssortmentType.Core,
  currentAssortmentSwitching: false,
  inactiveHub: {},
  fetchInactiveHubConfigLoading: false,
  holds: 0,
};

/** Whether the address got other coordinates, and not just other details such as the apartment. */
export const hasMoved = (from: DeliveryAddress, to: DeliveryAddress): boolean =>
  from.lat !== to.lat || from.lng !== to.lng;

/** The part of the state that belongs to one assortment's hub. */
const hubOf = ({ hubId, deliveryConfiguration, timeZone }: InactiveHub): InactiveHub => ({
  hubId,
  deliveryConfiguration,
  timeZone,
});

export const hubSlice = createSlice({
  name: 'hub',
  initialState,
  reducers: {
    /**
     * Applies only truthy fields, so it cannot clear one. A move resets `inactiveHub`. A hub that was
     * found for the awaited assortment brings it back. One for the other assortment becomes the
     * inactive one; after a move that leaves no hub selected, until it has been looked up.
     */
    updateHubState: (
      state,
      { payload: { assortment, ...fields } }: PayloadAction<HubStateUpdate>,
    ) => {
      const { deliveryAddress } = fields;
      const isMove = Boolean(deliveryAddress && hasMoved(state.deliveryAddress, deliveryAddress));
      if (isMove) state.inactiveHub = {};
      const assortmentBefore = state.currentAssortment;
      const selectedHub = hubOf(isMove ? {} : state);
      const given = Object.fromEntries(Object.entries(fields).filter(([, value]) => value));
      // Another hub has other hours.
      if (given.hubId && given.hubId !== state.hubId) state.hubEta = undefined;
      Object.assign(state, given);
      if (assortment && assortment !== state.currentAssortment) {
        if (assortment === state.awaitedAssortment) {
          state.currentAssortment = assortment;
          state.awaitedAssortment = undefined;
          state.inactiveHub = selectedHub;
        } else {
          Object.assign(state, selectedHub, { inactiveHub: hubOf(given) });
        }
      }
      // The outcome of a lookup in flight is dropped.
      if (isMove || state.currentAssortment !== assortmentBefore) {
        state.fetchInactiveHubConfigLoading = false;
      }
    },
    /**
     * The customer's choice, which swaps the two hubs. An assortment that is known to have none at the
     * address is not selected. To choose the current one is to give up the awaited one.
     */
    updateCurrentAssortment: (
      state,
      { payload }: PayloadAction<{ assortmentType: AssortmentType } | undefined>,
    ) => {
      if (!payload) return;
      const isCurrent = payload.assortmentType === state.currentAssortment;
      if (isCurrent) state.awaitedAssortment = undefined;
      if (isCurrent || state.inactiveHub.hubId === '') return;
      const selectedHub = hubOf(state);
      state.currentAssortment = payload.assortmentType;
      state.awaitedAssortment = undefined;
      state.hubEta = undefined;
      state.fetchInactiveHubConfigLoading = false;
      Object.assign(state, hubOf(state.inactiveHub), { inactiveHub: selectedHub });
    },
    updateCurrentAssortmentSwitching: (state, { payload }: PayloadAction<boolean>) => {
      state.currentAssortmentSwitching = payload;
    },
    holdHub: (state) => {
      state.holds += 1;
    },
    releaseHub: (state) => {
      state.holds -= 1;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(hubEtaLookup.fulfilled, (state, { payload }) => {
        // A copy: the cache returns the same object for an unchanged estimate, and home reacts to
        // each refresh.
        state.hubEta = payload && { ...payload };
      })
      .addCase(inactiveHubLookup.pending, (state) => {
        state.fetchInactiveHubConfigLoading = true;
      })
      .addCase(inactiveHubLookup.fulfilled, (state, { payload }) => {
        state.inactiveHub = payload;
        state.fetchInactiveHubConfigLoading = false;
      })
      .addCase(inactiveHubLookup.rejected, (state) => {
        state.fetchInactiveHubConfigLoading = false;
      });
  },
});

export const {
  updateHubState,
  updateCurrentAssortment,
  updateCurrentAssortmentSwitching,
  holdHub,
  releaseHub,
} = hubSlice.actions;
