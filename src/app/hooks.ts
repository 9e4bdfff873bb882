// One import for the hooks of several features. Only `app` may use it: it stands above them all.
export { useChatServiceInitialization } from '@/analytics/engagement/useChatServiceInitialization';
export { useAsyncTrackingEvent } from '@/analytics/useAsyncTrackingEvent';
export { useEditorialGroups } from '@/catalog/schedules/useEditorialGroups';
export { useRecommendedProducts } from '@/catalog/useRecommendedProducts';
export { useCreateOrder } from '@/checkout/creation/useCreateOrder';
export { useCurrencyLocalizer, useLocalizedCurrency, useLocalizedNumber } from '@/i18n/currency';
export { useDeviceLocationExceedsAddressDistance } from '@/screens/address/location/useDeviceLocationExceedsAddressDistance';
export { useLocation } from '@/screens/address/location/useLocation';
export { useAuthentication } from '@/screens/auth/signIn/useAuthentication';
export { useStoreHourMessage } from '@/state/hub/deliveryModes';
export { useUserInfo } from '@/state/user/userSelectors';
