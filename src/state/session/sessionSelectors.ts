import { createSelector } from '@reduxjs/toolkit';
import { defaultFeatureFlags } from '../flags/defaultFeatureFlags';
import { DeliveryModes, type FlagKey, deliveryModeOf } from '../flags/featureFlags';
import {
  selectCurrentAssortment,
  selectDeliveryAddressCountryCode,
  selectHubEta,
  selectIsOtherAssortmentServed,
  selectIsTovuPlusModeSelected,
} from '../hub/hubSelectors';
import type { RootState } from '../rootState';
import { AssortmentType } from '../schemaEnums.generated';
import type { Country } from './sessionSlice';

export const selectIsHubIdValid = (state: RootState) => state.session.isHubIdValid;
export const selectIsHubUpdated = (state: RootState) => state.session.isHubUpdated;
export const selectIsCartAutoUpdated = (state: RootState) => state.session.isCartAutoUpdated;
export const selectUntoldCartCorrection = (state: RootState) => state.session.untoldCartCorrection;
export const selectIsLoggedIn = (state: RootState) => state.session.isLoggedIn;
export const selectIsCustomerUnknown = (state: RootState) =>
  state.session.hasUserCheckFailed && !state.user.authStatus;
export const selectHasAddressSyncFailed = (state: RootState) => state.session.hasAddressSyncFailed;
export const selectUnreadConversationCount = (state: RootState) =>
  state.session.unreadConversationCount;
export const selectSessionId = (state: RootState) => state.session.sessionId;
export const selectAntiFraudSessionId = (state: RootState) => state.session.antiFraudSessionId;
export const selectInstallationIdentifier = (state: RootState) =>
  state.session.installationIdentifier;
export const selectFeatureFlags = (state: RootState) => state.session.featureFlags;
export const selectIsFeatureFlagsLoading = (state: RootState) =>
  state.session.isFeatureFlagsLoading;
export const selectLocaleConfig = (state: RootState) => state.session.localeConfig;
export const selectCountries = (state: RootState) => state.session.countries;
/** The country of phone numbers: the customer's choice, or else that of the delivery address. */
export const selectSelectedCountry = (state: RootState): Country => {
  const { selectedCountry, countries } = state.session;
  if (selectedCountry.dialCode) return selectedCountry;
  const countryCode = selectDeliveryAddressCountryCode(state);
  return countries.find(({ isoCode }) => isoCode === countryCode) ?? selectedCountry;
};
export const selectShowSuperTovuUnavailableModal = (state: RootState) =>
  state.session.showSuperTovuUnavailableModal;
export const selectShowSuperTovuTooltip = (state: RootState) => state.session.superTovuTooltip.show;

const selectFlag =
  (key: FlagKey, whenMissing = false) =>
  (state: RootState): boolean =>
    state.session.featureFlags[key]?.isEnabled ?? whenMissing;

export const selectIsCampaignTopSortedEnabled = selectFlag('campaignTopSorted');
export const selectIsMobileVerificationRequired = selectFlag('triggerMobileVerification');
export const selectInvoicingEnabled = selectFlag('enableInvoicing');
export const selectDisableAdjustCheckoutEvents = selectFlag('disableAdjustCheckoutEvents', true);
export const selectIsTovuPlusV1Enabled = selectFlag('tovuPlusV1');
export const selectBundlesEnabled = selectFlag('showBundles');

/** The delivery mode of the selected assortment, with no fallback to the other's. */
export const selectCurrentDeliveryMode = (state: RootState) =>
  deliveryModeOf(
    state.session.featureFlags,
    selectIsTovuPlusModeSelected(state) ? 'deliveryModePlus' : 'deliveryMode',
  );
/**
 * Whether the hub has said when it is open, and how it delivers. The built-in settings count once the
 * request for the hub's own has ended, even if it failed.
 */
export const selectIsDeliveryKnown = (state: RootState): boolean =>
  Boolean(selectHubEta(state)) && state.session.featureFlags !== defaultFeatureFlags;
/** Independent of the selected assortment. */
export const selectIsCoreDeliverModeInstant = (state: RootState) =>
  deliveryModeOf(state.session.featureFlags, 'deliveryMode') === DeliveryModes.INSTANT;

/** The assortments on offer, core first. */
export const selectAssortmentsEnabled = createSelector(selectFeatureFlags, (flags) => [
  ...(flags.showCoreAssortment?.isEnabled ? [AssortmentType.Core] : []),
  ...(flags.tovuPlusV1?.isEnabled ? [AssortmentType.Plus] : []),
]);

/** Those of them that have a hub at the address, as far as the app knows. */
export const selectAvailableAssortments = createSelector(
  [selectAssortmentsEnabled, selectCurrentAssortment, selectIsOtherAssortmentServed],
  (enabled, current, isOtherServed) =>
    enabled.filter((assortment) => assortment === current || isOtherServed),
);
