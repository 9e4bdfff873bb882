/** Keys of the key-value store; user-specific ones are suffixed with the start of the user ID. */
export const StorageKeys = {
  AppDataKey: 'appData',
  InstallationIdentifierKey: 'installationIdentifier',
  StoredUserKey: 'storedUser',
  IsInAppReviewRequestedKey: 'isInAppReviewRequested',
  // The value says "Plus" because installed apps already store the count under it.
  NumberOfColdStartsSinceTovuCoreNotification: 'numberOfColdStartsSinceTovuPlusNotification',
  hasTovuPlusModalBeenShown: 'hasTovuPlusModalBeenShown',
  CartStorageKey: 'cart',
  PlusCartStorageKey: 'plusCart',
  UntoldCartCorrectionKey: 'untoldCartCorrection',
  CartVersionKey: 'cartVersion',
  CartVoucher: 'cartVoucher',
  LeftVoucherKey: 'leftVoucher',
  PlusLeftVoucherKey: 'plusLeftVoucher',
  /** User-specific. */
  PassVerificationModalKey: 'passVerificationModal',
  HiddenCampaignsKey: 'hiddenCampaignsKey',
  /** User-specific. */
  SelectedPaymentMethodKey: 'selectedPaymentMethodKey',
  /** Suffixed with the whole user ID. */
  UnsettledPaymentKey: 'unsettledPayment',
  PurchaseKey: 'purchase',
  PlusPurchaseKey: 'plusPurchase',
  LocaleConfigKey: 'localeConfigKey',
  NotificationKey: 'notification',
  PushPermissionKey: 'isPushPermissionRejected',
  NumberOfColdStartsSincePushNotificationRequest: 'numberOfColdStartsSincePushNotificationRequest',
  NumberOfActiveOrderSinceInstallation: 'numberOfActiveOrderSinceInstallationKey',
  ClickToPayOnPaymentMethodScreenViewed: 'clickToPayOnPaymentMethodScreenViewed',
  ClickToPayEmail: 'clickToPayEmail',
} as const;
