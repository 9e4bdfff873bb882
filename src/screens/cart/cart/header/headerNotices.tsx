import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  selectCartItemsGroupedByBundleIdMap,
  selectProductsBeforeAutoUpdate,
} from '@/cart/cartSelectors';
import { setCartProductsBeforeAutoUpdate } from '@/cart/cartSlice';
import { useText } from '@/i18n/useText';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
import { useAppDispatch, useAppSelector } from '@/state/access';
import {
  useIsScheduledDeliveryEnabledForCoreOrPlus,
  useStoreHourMessage,
} from '@/state/hub/deliveryModes';
import { selectHubEta, selectIsHubOpened } from '@/state/hub/hubSelectors';
import { CartNotice } from '../CartNotice';
import { getDeactivatedProductNames } from './deactivatedBundles';

export function StoreClosedNotice() {
  const { navigate } = useNavigation();
  const isOpen = useAppSelector(selectIsHubOpened);
  const hubState = useAppSelector((state) => selectHubEta(state)?.state);
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();
  const { storeHourMessage } = useStoreHourMessage();
  return (
    <CartNotice
      text={isOpen ? undefined : storeHourMessage}
      kind={canSchedule ? 'info' : 'error'}
      onPress={() => {
        AnalyticsService.trackStoreHoursClicked({ 'Hub State': hubState ?? 'Closed' });
        navigate('OpenHoursScreen', { path: OpenHoursPaths.CartScreen });
      }}
    />
  );
}

/** Names the products of deals that ran out of stock, on one visit of the cart only. */
export function BundleDeactivationNotice() {
  const t = useText();
  const dispatch = useAppDispatch();
  const products = useAppSelector((state) =>
    getDeactivatedProductNames(
      selectProductsBeforeAutoUpdate(state),
      selectCartItemsGroupedByBundleIdMap(state),
    ).join('\n'),
  );
  useEffect(() => () => void dispatch(setCartProductsBeforeAutoUpdate([])), [dispatch]);

  const text = t(
    'Oops, a promotion has been deactivated and removed because we are out of stock{br}{products}',
    { br: '\n', products },
  );
  return <CartNotice text={products && text} kind="error" />;
}
