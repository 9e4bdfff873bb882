import { useEffect } from 'react';
import { useRegisterMixpanelServiceSuperProperties } from '@/analytics/engagement/useRegisterMixpanelServiceSuperProperties';
import { useGetBundles } from '@/cart/bundles/useGetBundles';
import { useCartCorrection } from '@/cart/useCartCorrection';
import { useGetPaymentMethods } from '@/checkout/payments/useGetPaymentMethods';
import { profileDevice } from '@/checkout/profileDevice';
import { useCurrentUserSurvey } from '@/screens/account/survey/useCurrentUserSurvey';
import { useSavedAddress } from '@/session/useSavedAddress';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useChatServiceInitialization, useEditorialGroups } from '../hooks';
import { useCatalogueRefresh } from './useCatalogueRefresh';
import { useCustomerIdentity } from './useCustomerIdentity';
import { useHubCheck } from './useHubCheck';
import { useLogLevelConfig } from './useLogLevelConfig';

interface BootstrapProps {
  hubId: string;
}

/** Refreshes the hub, catalogue, schedules and bundles while it is mounted. */
export function Bootstrap({ hubId }: BootstrapProps) {
  useHubCheck();
  useChatServiceInitialization();
  useSavedAddress();
  useCustomerIdentity(hubId);
  useLogLevelConfig();
  useEffect(() => profileDevice(false), []);
  useCatalogueRefresh();
  useEditorialGroups();
  useGetBundles();
  useCartCorrection();
  useGetPaymentMethods(useAppSelector(selectIsLoggedIn));
  // Home shows the survey only if that arrives before the skeleton lifts.
  useCurrentUserSurvey(useFeatureFlag('showProgressiveProfiling_Home'));
  useRegisterMixpanelServiceSuperProperties();
  return null;
}
