import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectSoldOutProducts, selectUniqueItemCartSize } from '@/cart/cartSelectors';
import { setSoldOutProducts } from '@/cart/cartSlice';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { clearCartCorrection } from '@/state/session/sessionSlice';
import { Icon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { HubChangeModal } from './HubChangeModal';

interface HubChangeModalContainerProps {
  /** Only the cart says what has merely sold out. */
  isInCart?: boolean;
}

/** Lists what left the cart after a change of hub or assortment. Home and the cart both have it. */
export function HubChangeModalContainer({ isInCart = false }: HubChangeModalContainerProps) {
  const t = useText();
  const dispatch = useAppDispatch();
  const correction = useAppSelector(selectUntoldCartCorrection);
  const isCartEmpty = useAppSelector((state) => selectUniqueItemCartSize(state) === 0);
  // The customer may have emptied the cart since, or filled it again.
  const isNothingLeft = isCartEmpty && correction?.hasEmptiedCart;
  const soldOut = Object.values(useAppSelector(selectSoldOutProducts));
  const names = new Set([...(correction?.names ?? []), ...(isInCart ? soldOut : [])]);
  const open = correction !== undefined || names.size > 0;
  useOnFocus(() => AnalyticsService.trackRevalidateAddressAlertViewed(), open);

  const getReason = () => {
    if (isNothingLeft) return t("None of the items you've selected are currently available");
    return correction?.hasUnsoldProducts
      ? t(
          "This store doesn't sell everything in your cart, so some items have been removed or had their quantities updated",
        )
      : t('Some items have been removed or had their quantities updated due to stock availability');
  };
  return (
    <HubChangeModal
      open={open}
      icon={<Icon name="cart-fail" size={vp(80)} />}
      title={t('Cart Updated!')}
      subtitle={getReason()}
      body={isNothingLeft ? undefined : [...names].join('\n')}
      containerStyle={Styles.alignCenter}
      buttonLabel={t('Ok')}
      onPress={() => {
        dispatch(clearCartCorrection());
        if (isInCart) dispatch(setSoldOutProducts({}));
        AnalyticsService.trackRevalidateAddressAlertClicked();
      }}
    />
  );
}
