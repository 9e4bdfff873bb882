import type { ReactNode } from 'react';
import {
  selectCheckoutIfFreeDeliveryTokenCanChange,
  selectCheckoutIsFreeDeliveryTokenEnabled,
  selectCheckoutIsTipsEnabled,
  selectCheckoutOrderDetails,
} from '@/checkout/state/checkoutSelectors';
import {
  selectCheckoutOrderRequiresPayment,
  selectCheckoutShouldShowPoints,
} from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { useIsScheduledDeliveryEnabledForCoreOrPlus } from '@/state/hub/deliveryModes';
import { CheckoutDeliveryAddressSelection } from '../delivery/CheckoutDeliveryAddressSelection';
import { CheckoutPaymentMethodSelection } from '../payment/CheckoutPaymentMethodSelection';
import { useIsWalletUsable } from '../walletHooks';
import { FreeDeliveryTokenContainer } from './benefits/FreeDeliveryTokenContainer';
import { PointsContainer } from './benefits/PointsContainer';
import { PromoCodeContainer } from './benefits/PromoCodeContainer';
import { RefundPointsContainer } from './benefits/RefundPointsContainer';
import { CheckoutSection } from './CheckoutSection';
import { CheckoutIdentificationInfoSelection } from './delivery/CheckoutIdentificationInfoSelection';
import { ScheduleDeliverySection } from './delivery/ScheduleDeliverySection';
import { CheckoutProducts } from './products/CheckoutProducts';
import { CheckoutSummary } from './summary/CheckoutSummary';
import { TipSection } from './tip/TipSection';

/** The sections that this order shows, from top to bottom. */
export function useCheckoutSections(): { key: string; element: ReactNode }[] {
  const t = useText();
  const order = useAppSelector(selectCheckoutOrderDetails);
  const showsProducts = useFeatureFlag('showNativeCheckoutProductList');
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();
  const requiresPayment = useAppSelector(selectCheckoutOrderRequiresPayment);
  const isWalletUsable = useIsWalletUsable();
  const showsPoints = useAppSelector(selectCheckoutShouldShowPoints);
  const showsFreeDelivery = useAppSelector(
    (state) =>
      selectCheckoutIsFreeDeliveryTokenEnabled(state) &&
      selectCheckoutIfFreeDeliveryTokenCanChange(state),
  );
  const isTipsEnabled = useAppSelector(selectCheckoutIsTipsEnabled);

  const sections = {
    CheckoutProducts: showsProducts && <CheckoutProducts />,
    CheckoutDeliverySection: (
      <CheckoutSection
        sectionTitle={t('Delivery')}
        testId="checkout-delivery"
        hideSeparator={canSchedule}
      >
        {order?.enableIdentificationInfo && <CheckoutIdentificationInfoSelection />}
        <CheckoutDeliveryAddressSelection hideSeparator />
      </CheckoutSection>
    ),
    ScheduleDeliverySection: canSchedule && <ScheduleDeliverySection />,
    CheckoutPaymentSection: (requiresPayment || isWalletUsable) && (
      <CheckoutSection sectionTitle={t('Payment')}>
        {requiresPayment && <CheckoutPaymentMethodSelection hideSeparator />}
        {isWalletUsable && <RefundPointsContainer />}
      </CheckoutSection>
    ),
    CheckoutCouponSection: (
      <CheckoutSection sectionTitle={t('Coupon')} testId="promo-code">
        <PromoCodeContainer />
      </CheckoutSection>
    ),
    CheckoutBenefitsSection: (showsPoints || showsFreeDelivery) && (
      <CheckoutSection sectionTitle={t('Benefits')}>
        {showsPoints && <PointsContainer />}
        {showsFreeDelivery && <FreeDeliveryTokenContainer />}
      </CheckoutSection>
    ),
    TipSection: isTipsEnabled && <TipSection />,
    CheckoutSummary: <CheckoutSummary />,
  };
  return Object.entries(sections).flatMap(([key, element]) => (element ? { key, element } : []));
}
