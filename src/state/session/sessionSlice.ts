import { type PayloadAction, createAction, createSlice } from '@reduxjs/toolkit';
import { declareAsyncAction } from '../access';
import { defaultFeatureFlags } from '../flags/defaultFeatureFlags';
import type { FeatureFlags } from '../flags/featureFlags';
import { createCustomerThunk } from '../user/createCustomerThunk';

export interface LocaleConfig {
  locale: string;
  languageCode: string;
}

/** A country offered for phone sign-in. */
export interface Country {
  name: string;
  isoCode: string;
  dialCode: string;
  flag: string;
}

export interface CartCorrection {
  /** The products that have left the cart, or some of their units. */
  names: string[];
  /** Whether the new store does not sell some of them at all. */
  hasUnsoldProducts: boolean;
  /** Whether nothing was left. */
  hasEmptiedCart: boolean;
  /** Products have merely sold out while the customer shopped: only the cart says so. */
  isSellOut?: boolean;
}

export interface SessionState {
  /** Whether a hub serves the delivery address. */
  isHubIdValid: boolean;
  /** Counts the changes of the hub identifier. */
  isHubUpdated: number;
  /** Counts the automatic corrections of the cart. */
  isCartAutoUpdated: number;
  /** What has left the cart by itself, until the customer has been told. */
  untoldCartCorrection?: CartCorrection;
  /** When the customer was last told of a sell-out, in milliseconds. */
  sellOutToldAt?: number;
  isLoggedIn: boolean;
  /** The server could not say who is signed in; it counts until `user.authStatus` is known. */
  hasUserCheckFailed: boolean;
  /** Whether the last attempt to save the delivery address in the account failed. */
  hasAddressSyncFailed: boolean;
  unreadConversationCount: number;
  /** New at each start. */
  sessionId: string;
  /** The same for the life of the installation. */
  installationIdentifier: string;
  featureFlags: FeatureFlags;
  isFeatureFlagsLoading: boolean;
  localeConfig: LocaleConfig;
  countries: Country[];
  /** The customer's choice; empty until they have made one. */
  selectedCountry: Country;
  antiFraudSessionId: string;
  showSuperTovuUnavailableModal: boolean;
  superTovuTooltip: { show: boolean };
}

export const appStateInit = declareAsyncAction<void>('session/initAppStateAction');
export const localeChange = declareAsyncAction<LocaleConfig, LocaleConfig>(
  'session/setLocaleConfig',
);
export const countriesLookup = declareAsyncAction<Country[]>('session/fetchCountriesList');
export const savedAddressSync = declareAsyncAction<void>(
  'session/syncSavedAddress',
  createCustomerThunk,
);

/** The server has refused the customer's token: the account was blocked or deleted elsewhere. */
export const endSession = createAction('session/endSession');

/** How long the new stock may take to arrive on a slow network, and to correct the cart. */
const CORRECTION_WINDOW_MS = 60_000;

const initialState: SessionState = {
  isHubIdValid: true,
  isHubUpdated: 0,
  isCartAutoUpdated: 0,
  isLoggedIn: false,
  hasUserCheckFailed: false,
  hasAddressSyncFailed: false,
  unreadConversationCount: 0,
  sessionId: '',
  installationIdentifier: '',
  featureFlags: defaultFeatureFlags,
  isFeatureFlagsLoading: false,
  localeConfig: { locale: '', languageCode: '' },
  countries: [],
  selectedCountry: { name: '', dialCode: '', flag: '', isoCode: '' },
  antiFraudSessionId: '',
  showSuperTovuUnavailableModal: false,
  superTovuTooltip: { show: false },
};

export const sessionSlice = createSlice({
  name: 'session',
  initialState,
  reducers: {
    setIsHubIdValid: (state, { payload }: PayloadAction<boolean>) => {
      state.isHubIdValid = payload;
    },
    incrementIsHubUpdated: (state) => {
      state.isHubUpdated += 1;
    },
    incrementIsCartAutoUpdated: (state) => {
      state.isCartAutoUpdated += 1;
    },
    noteCartCorrection: (state, { payload }: PayloadAction<CartCorrection>) => {
      const isKnown = Date.now() - (state.sellOutToldAt ?? 0) < CORRECTION_WINDOW_MS;
      if (payload.isSellOut && isKnown) return;
      const earlier = state.untoldCartCorrection;
      state.untoldCartCorrection = {
        names: [...new Set([...(earlier?.names ?? []), ...payload.names])],
        hasUnsoldProducts: Boolean(earlier?.hasUnsoldProducts) || payload.hasUnsoldProducts,
        hasEmptiedCart: payload.hasEmptiedCart,
        isSellOut: payload.isSellOut && (earlier?.isSellOut ?? true),
      };
    },
    /** Call it where an order says what has sold out: the cart is corrected before that, or soon after. */
    tellSellOut: (state) => {
      delete state.untoldCartCorrection;
      state.sellOutToldAt = Date.now();
    },
    clearCartCorrection: (state) => {
      delete state.untoldCartCorrection;
    },
    setIsLoggedIn: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoggedIn = payload;
    },
    userCheckFailed: (state) => {
      state.hasUserCheckFailed = true;
    },
    setUnreadConversationCount: (state, { payload }: PayloadAction<number>) => {
      state.unreadConversationCount = payload;
    },
    setSessionId: (state, { payload }: PayloadAction<string>) => {
      state.sessionId = payload;
    },
    setInstallationIdentifier: (state, { payload }: PayloadAction<string>) => {
      state.installationIdentifier = payload;
    },
    setFeatureFlags: (state, { payload }: PayloadAction<FeatureFlags>) => {
      state.featureFlags = payload;
    },
    /** Each given setting replaces the old one whole; the others stay. */
    updateFeatureFlags: (state, { payload }: PayloadAction<FeatureFlags>) => {
      Object.assign(state.featureFlags, payload);
    },
    setSelectedCountry: (state, { payload }: PayloadAction<Country>) => {
      state.selectedCountry = payload;
    },
    setAntiFraudSessionId: (state, { payload }: PayloadAction<string>) => {
      if (payload) state.antiFraudSessionId = payload;
    },
    setShowSuperTovuUnavailableModal: (state, { payload }: PayloadAction<boolean>) => {
      state.showSuperTovuUnavailableModal = payload;
    },
    setShowSuperTovuTooltip: (state, { payload }: PayloadAction<boolean>) => {
      state.superTovuTooltip.show = payload;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(localeChange.fulfilled, (state, { payload }) => {
        state.localeConfig = payload;
      })
      .addCase(countriesLookup.fulfilled, (state, { payload }) => {
        state.countries = payload;
      })
      .addCase(savedAddressSync.pending, (state) => {
        state.hasAddressSyncFailed = false;
      })
      .addCase(savedAddressSync.rejected, (state) => {
        state.hasAddressSyncFailed = true;
      });
  },
});

export const {
  setIsHubIdValid,
  incrementIsHubUpdated,
  incrementIsCartAutoUpdated,
  noteCartCorrection,
  tellSellOut,
  clearCartCorrection,
  setIsLoggedIn,
  userCheckFailed,
  setUnreadConversationCount,
  setSessionId,
  setInstallationIdentifier,
  setFeatureFlags,
  updateFeatureFlags,
  setSelectedCountry,
  setAntiFraudSessionId,
  setShowSuperTovuUnavailableModal,
  setShowSuperTovuTooltip,
} = sessionSlice.actions;
