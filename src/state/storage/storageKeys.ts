/** The keys of the phone's text store; those marked are followed by a part of the user's identifier. */
export const StorageKeys = {
  AppDataKey: 'appData',
  InstallationIdentifierKey: 'installationIdentifier',
  StoredUserKey: 'storedUser',
  IsInAppReviewRequestedKey: 'isInAppReviewRequested',
  // Says Plus: phones out there hold the count under this key.
  NumberOfColdStartsSinceTovuCoreNotification: 'numberOfColdStartsSinceTovuPlusNotification',
  hasTovuPlusModalBeenShown: 'hasTovuPlusModalBeenShown',
  CartStorageKey: 'cart',
  PlusCartStorageKey: 'plusCart',
  CartVersionKey: 'cartVersion',
  CartVoucher: 'cartVoucher',
  /** User-specific. */
  PassVerificationModalKey: 'passVerificationModal',
  HiddenCampaignsKey: 'hiddenCampaignsKey',
  /** User-specific. */
  SelectedPaymentMethodKey: 'selectedPaymentMethodKey',
  LocaleConfigKey: 'localeConfigKey',
  NotificationKey: 'notification',
  PushPermissionKey: 'isPushPermissionRejected',
  NumberOfColdStartsSincePushNotificationRequest: 'numberOfColdStartsSincePushNotificationRequest',
  NumberOfActiveOrderSinceInstallation: 'numberOfActiveOrderSinceInstallationKey',
  ClickToPayOnPaymentMethodScreenViewed: 'clickToPayOnPaymentMethodScreenViewed',
  ClickToPayEmail: 'clickToPayEmail',
} as const;
