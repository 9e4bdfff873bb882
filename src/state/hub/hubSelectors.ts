import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../rootState';
import { AssortmentType, HubState } from '../schemaEnums.generated';
import type { AppData, DeliveryConfiguration } from './hubTypes';

const noDeliveryConfiguration: DeliveryConfiguration = {};

export const selectApiUrl = (state: RootState) => state.hub.apiUrl;
export const selectTimeZone = (state: RootState) => state.hub.timeZone;
export const selectHubId = (state: RootState) => state.hub.hubId || '';
export const selectHubState = (state: RootState) => state.hub.hubState;
export const selectHubCurrencyCode = (state: RootState) => state.hub.hubCurrencyCode ?? '';
export const selectHubEta = (state: RootState) => state.hub.hubEta;
export const selectIsHubOpened = (state: RootState) => state.hub.hubEta?.state === HubState.Open;
/** False while the opening hours are unknown. */
export const selectIsHubClosed = (state: RootState) =>
  Boolean(state.hub.hubEta) && !selectIsHubOpened(state);
export const selectDeliveryArea = (state: RootState) => state.hub.hubConfiguration.deliveryAreaName;

export const selectDeliveryAddress = (state: RootState) => state.hub.deliveryAddress;
export const selectDeliveryAddressCountry = (state: RootState) => state.hub.deliveryAddress.country;
export const selectDeliveryAddressCountryCode = (state: RootState) =>
  state.hub.deliveryAddress.countryCode;

/** Strings, as the queries require; empty when the address has no coordinates. */
export const selectAddressCoordinates = createSelector(
  selectDeliveryAddress,
  ({ lat = '', lng = '' }) => ({ lat: String(lat), lng: String(lng) }),
);
export const selectDeliveryAddressLatLng = selectAddressCoordinates;
export const selectHasCoordinates = ({ hub: { deliveryAddress } }: RootState) =>
  Boolean(deliveryAddress.lat && deliveryAddress.lng);

export const selectDeliveryConfiguration = (state: RootState) =>
  state.hub.deliveryConfiguration ?? noDeliveryConfiguration;
export const selectMovDeliveryIntervals = (state: RootState) =>
  selectDeliveryConfiguration(state).movDeliveryIntervals || '';
export const selectAboveMovDeliveryIntervals = (state: RootState) =>
  selectDeliveryConfiguration(state).aboveMOVIntervals || '';
export const selectDefaultDeliveryFee = (state: RootState) =>
  selectDeliveryConfiguration(state).value || '';
export const selectFreeDeliveriesEnabled = (state: RootState) =>
  selectDeliveryConfiguration(state).freeDeliveryTokenEnabled;

export const selectCurrentAssortment = (state: RootState) => state.hub.currentAssortment;
/** What the customer shops in as soon as it delivers; `selectCurrentAssortment` is what does now. */
export const selectChosenAssortment = (state: RootState) =>
  state.hub.awaitedAssortment ?? state.hub.currentAssortment;
export const selectCurrentAssortmentSwitching = (state: RootState) =>
  state.hub.currentAssortmentSwitching;
export const selectIsTovuPlusModeSelected = (state: RootState) =>
  state.hub.currentAssortment === AssortmentType.Plus;
export const selectIsTovuCoreModeSelected = (state: RootState) =>
  state.hub.currentAssortment === AssortmentType.Core;

export const selectInactiveHub = (state: RootState) => state.hub.inactiveHub;
export const selectFetchInactiveHubConfigLoading = (state: RootState) =>
  state.hub.fetchInactiveHubConfigLoading;
export const selectPlusHubId = (state: RootState) =>
  (selectIsTovuPlusModeSelected(state) ? selectHubId(state) : state.hub.inactiveHub.hubId) || '';
export const selectCoreHubId = (state: RootState) =>
  (selectIsTovuCoreModeSelected(state) ? selectHubId(state) : state.hub.inactiveHub.hubId) || '';

export const selectHubIdOf = (state: RootState, assortmentType: AssortmentType): string =>
  (assortmentType === AssortmentType.Plus ? selectPlusHubId : selectCoreHubId)(state);
/** False once a lookup has found no hub of the assortment that is not selected. */
export const selectIsOtherAssortmentServed = (state: RootState): boolean =>
  state.hub.inactiveHub.hubId !== '';

/** While true, the app changes neither hub nor assortment by itself. */
export const selectIsHubHeld = (state: RootState) => state.hub.holds > 0;

export const selectHubForAppData = createSelector(
  [
    selectHubId,
    selectApiUrl,
    selectHubCurrencyCode,
    selectDeliveryAddress,
    selectInactiveHub,
    selectTimeZone,
    selectCurrentAssortment,
    (state) => state.hub.awaitedAssortment,
  ],
  (
    hubId,
    apiUrl,
    hubCurrencyCode,
    deliveryAddress,
    inactiveHub,
    timeZone,
    currentAssortment,
    awaitedAssortment,
  ): AppData => ({
    hubId,
    apiUrl,
    hubCurrencyCode,
    deliveryAddress,
    inactiveHub,
    timeZone,
    currentAssortment,
    awaitedAssortment,
  }),
);
