import type { Cart, LeftVoucher } from '@/cart/cartRecords';
import type { Purchase, UnsettledPayment } from '@/checkout/state/checkoutRecords';
import { isRecord } from '@/lib/keepUnchanged';
import { getState } from '../access';
import type { AppData } from '../hub/hubTypes';
import type { CartCorrection, LocaleConfig } from '../session/sessionSlice';
import { selectUserId } from '../user/userSelectors';
import { asyncStorageService } from './asyncStorageService';
import { StorageKeys } from './storageKeys';

const { getItem, setItem, getString, setString, removeItem, clear } = asyncStorageService;

export type HiddenCampaigns = Record<string, boolean>;

/** Users whose IDs share the first seven characters share these keys. */
const getUserSpecificStorageKey = (key: string, userId = selectUserId(getState())): string =>
  `${key}:${(userId ?? '').slice(0, 7)}`;

/**
 * The first has the whole ID, or another customer's payment could replace this one. Older versions
 * of the app have used the second, which for a short ID is the same.
 */
const unsettledPaymentKeys = () =>
  new Set([
    `${StorageKeys.UnsettledPaymentKey}:${selectUserId(getState()) ?? ''}`,
    getUserSpecificStorageKey(StorageKeys.UnsettledPaymentKey),
  ]);

/** Each assortment has a cart, with all that belongs to it. */
const keyOfEach = (core: string, plus: string) => (isPlus: boolean) => (isPlus ? plus : core);
const cartKey = keyOfEach(StorageKeys.CartStorageKey, StorageKeys.PlusCartStorageKey);
const leftVoucherKey = keyOfEach(StorageKeys.LeftVoucherKey, StorageKeys.PlusLeftVoucherKey);
const purchaseKey = keyOfEach(StorageKeys.PurchaseKey, StorageKeys.PlusPurchaseKey);

/** `getItem` returns corrupt JSON as a string; this treats that as nothing stored. */
async function getRecord<Value extends object, Fallback = undefined>(
  key: string,
  fallback?: Fallback,
): Promise<Value | Fallback> {
  const value = await getItem<Value | string>(key);
  return typeof value === 'object' ? value : (fallback as Fallback);
}

/** Keeps the entries that are lists of units. */
const withoutDamage = (stored: unknown): Cart =>
  Object.fromEntries(
    Object.entries(isRecord(stored) ? (stored as Cart) : {}).filter(
      ([, units]) => Array.isArray(units) && units.every(isRecord),
    ),
  );

/** Persistent values. Nothing here rejects; a read returns its default when nothing is stored. */
export const AppStorage = {
  getAppData: () => getRecord<AppData>(StorageKeys.AppDataKey),
  setAppData: (data: AppData) => setItem(StorageKeys.AppDataKey, data),

  getInstallationIdentifier: () => getString(StorageKeys.InstallationIdentifierKey),
  setInstallationIdentifier: (identifier: string) =>
    setString(StorageKeys.InstallationIdentifierKey, identifier),

  setNotificationStatus: (status: string) => setString(StorageKeys.NotificationKey, status),

  setStoredUser: (user: { loginType?: string }) => setItem(StorageKeys.StoredUserKey, user),

  getPassVerificationModal: () =>
    getItem<boolean>(getUserSpecificStorageKey(StorageKeys.PassVerificationModalKey)),
  setPassVerificationModal: (isPassed: boolean) =>
    setItem(getUserSpecificStorageKey(StorageKeys.PassVerificationModalKey), isPassed),

  getNumberOfColdStartsSinceTovuCoreNotification: () =>
    getItem(StorageKeys.NumberOfColdStartsSinceTovuCoreNotification, 0),
  setNumberOfColdStartsSinceTovuCoreNotification: (count: number) =>
    setItem(StorageKeys.NumberOfColdStartsSinceTovuCoreNotification, count),

  setHasTovuPlusModalBeenShown: (isShown: boolean) =>
    setItem(StorageKeys.hasTovuPlusModalBeenShown, isShown),

  getNumberOfColdStartsSincePushNotificationRequest: () =>
    getItem(StorageKeys.NumberOfColdStartsSincePushNotificationRequest, 0),
  setNumberOfColdStartsSincePushNotificationRequest: (count: number) =>
    setItem(StorageKeys.NumberOfColdStartsSincePushNotificationRequest, count),

  /** The time of the request as ISO text. */
  getIsInAppReviewRequested: () => getItem<string>(StorageKeys.IsInAppReviewRequestedKey),
  setIsInAppReviewRequested: (time: Date) => setItem(StorageKeys.IsInAppReviewRequestedKey, time),

  getCartEntries: async (isPlus: boolean) => withoutDamage(await getItem(cartKey(isPlus))),
  setCartEntries: (cart: Cart, isPlus: boolean) => setItem(cartKey(isPlus), cart),

  getUntoldCartCorrection: () => getRecord<CartCorrection>(StorageKeys.UntoldCartCorrectionKey),
  setUntoldCartCorrection: (correction?: CartCorrection) =>
    setItem(StorageKeys.UntoldCartCorrectionKey, correction),

  getCartVersion: () => getItem(StorageKeys.CartVersionKey, 1),
  setCartVersion: (version: number) => setItem(StorageKeys.CartVersionKey, version),

  getCartVoucher: () => getItem<string>(StorageKeys.CartVoucher),
  setCartVoucher: (voucher?: string | null) =>
    voucher ? setItem(StorageKeys.CartVoucher, voucher) : removeItem(StorageKeys.CartVoucher),

  getLeftVoucher: (isPlus: boolean) => getRecord<LeftVoucher>(leftVoucherKey(isPlus)),
  setLeftVoucher: (isPlus: boolean, left?: LeftVoucher) => setItem(leftVoucherKey(isPlus), left),

  getPurchase: (isPlus: boolean) => getRecord<Purchase>(purchaseKey(isPlus)),
  setPurchase: (isPlus: boolean, purchase?: Purchase) => setItem(purchaseKey(isPlus), purchase),

  getHiddenCampaignsVarFromStorage: async (): Promise<HiddenCampaigns> => {
    const stored = await getRecord<HiddenCampaigns | StoredPair[], HiddenCampaigns>(
      StorageKeys.HiddenCampaignsKey,
      {},
    );
    if (!Array.isArray(stored)) return stored;
    const pairs = stored.filter((pair): pair is [string, boolean] => Boolean(pair?.[0] && pair[1]));
    return Object.fromEntries(pairs);
  },
  setHiddenCampaignsVarToStorage: (campaigns: HiddenCampaigns = {}) =>
    setItem(StorageKeys.HiddenCampaignsKey, campaigns),

  getSelectedPaymentMethod: <Method extends object>() =>
    getRecord<Method>(getUserSpecificStorageKey(StorageKeys.SelectedPaymentMethodKey)),
  setSelectedPaymentMethod: (method: unknown, userId?: string) =>
    setItem(getUserSpecificStorageKey(StorageKeys.SelectedPaymentMethodKey, userId), method),

  /** Oldest first. Earlier versions of the app have stored a single one. */
  getUnsettledPayments: async () => {
    const stored = await Promise.all(
      Array.from(unsettledPaymentKeys(), (key) =>
        getRecord<UnsettledPayment | UnsettledPayment[]>(key),
      ),
    );
    const isOwn = ({ completedOrder }: Partial<UnsettledPayment>) =>
      completedOrder?.attributes['User ID'] === selectUserId(getState());
    return stored.flatMap((payments) => payments ?? []).filter(isOwn);
  },
  setUnsettledPayments: async (payments: UnsettledPayment[]) => {
    const [key = '', ...oldKeys] = unsettledPaymentKeys();
    await Promise.all([
      payments.length > 0 ? setItem(key, payments) : removeItem(key),
      ...oldKeys.map(removeItem),
    ]);
  },

  getLocaleConfig: () => getRecord<LocaleConfig, null>(StorageKeys.LocaleConfigKey, null),
  setLocaleConfig: (config: LocaleConfig) => setItem(StorageKeys.LocaleConfigKey, config),

  getIsPushPermissionRejected: () => getItem(StorageKeys.PushPermissionKey, false),
  setIsPushPermissionRejected: (isRejected: boolean) =>
    setItem(StorageKeys.PushPermissionKey, isRejected),

  getNumberActiveOrderCounter: () => getItem(StorageKeys.NumberOfActiveOrderSinceInstallation, 0),
  setNumberActiveOrderCounter: (count: number) =>
    setItem(StorageKeys.NumberOfActiveOrderSinceInstallation, count),

  getClickToPayOnPaymentMethodScreenViewed: () =>
    getItem(StorageKeys.ClickToPayOnPaymentMethodScreenViewed, false),
  setClickToPayOnPaymentMethodScreenViewed: (isViewed: boolean) =>
    setItem(StorageKeys.ClickToPayOnPaymentMethodScreenViewed, isViewed),

  getClickToPayEmail: () => getItem<string | null>(StorageKeys.ClickToPayEmail, null),
  setClickToPayEmail: (email: string) => setItem(StorageKeys.ClickToPayEmail, email),
  clearClickToPayEmail: () => removeItem(StorageKeys.ClickToPayEmail),

  clearStorage: clear,
};

/** The legacy format of hidden campaigns: `[campaignId, isHidden]` pairs. */
type StoredPair = [string?, boolean?] | null;
