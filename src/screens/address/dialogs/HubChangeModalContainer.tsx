/*
 * Turns the cart correction kept in the session state into a notice. The correction decides
 * whether the dialog opens, which reason it gives and which names it lists; pressing the button
 * clears it from the state.
 */
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectUniqueItemCartSize } from '@/cart/cartSelectors';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { clearCartCorrection } from '@/state/session/sessionSlice';
import { Icon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { HubChangeModal } from './HubChangeModal';

interface HubChangeModalContainerProps {
  /** Home stays quiet about what has merely sold out. */
  isInCart?: boolean;
}

/** Lists what has left the cart by itself. Home and the cart both have it. */
export function HubChangeModalContainer({ isInCart = false }: HubChangeModalContainerProps) {
  const t = useText();
  const dispatch = useAppDispatch();
  const correction = useAppSelector(selectUntoldCartCorrection);
  const isCartEmpty = useAppSelector((state) => selectUniqueItemCartSize(state) === 0);
  // The customer may have emptied the cart since, or filled it again.
  const isNothingLeft = isCartEmpty && correction?.hasEmptiedCart;
  // With isSellOut true, the notice opens in the cart (isInCart true) but not on home; with
  // isSellOut false, it opens on both.
  const open = correction !== undefined && (isInCart || !correction.isSellOut);
  useOnFocus(() => AnalyticsService.trackRevalidateAddressAlertViewed(), open);

  // The order matters: an emptied cart wins over hasUnsoldProducts. If the cart was emptied but
  // has been filled again, isNothingLeft is false and one of the two milder texts is used, with
  // the names listed below it.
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
      body={isNothingLeft ? undefined : correction?.names.join('\n')}
      containerStyle={Styles.alignCenter}
      buttonLabel={t('Ok')}
      onPress={() => {
        // There is no local open flag, so clearing the correction is what lets the dialog close.
        dispatch(clearCartCorrection());
        AnalyticsService.trackRevalidateAddressAlertClicked();
      }}
    />
  );
}
