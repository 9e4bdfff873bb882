import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectCart } from '@/cart/cartSelectors';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useText } from '@/i18n/useText';
import { usePrevious } from '@/lib/usePrevious';
import { useOnFocus } from '@/navigation/useOnFocus';
import { HubChangeModal } from '@/screens/address/dialogs/HubChangeModal';
import { useAppSelector } from '@/state/access';
import { selectCurrentAssortmentSwitching } from '@/state/hub/hubSelectors';
import {
  HUB_CHANGE_WINDOW_MS,
  useDidCartChange,
  useDidHubChange,
} from '@/state/session/changeDetectors';
import { Icon } from '@/ui';
import { Styles, vp } from '@/ui/theme';

/** Lists what left the cart after a change of hub or assortment. */
export function HubChangeModalContainer() {
  const t = useText();
  const isCartEmpty = useAppSelector((state) => Object.keys(selectCart(state)).length === 0);
  const { pendingNames, clear } = usePendingCorrection();
  const open = pendingNames !== undefined;
  useOnFocus(() => AnalyticsService.trackRevalidateAddressAlertViewed(), open);

  const subtitle = isCartEmpty
    ? t("None of the items you've selected are currently available")
    : t('Some items have been removed or had their quantities updated due to stock availability');
  return (
    <HubChangeModal
      open={open}
      icon={<Icon name="cart-fail" size={vp(80)} />}
      title={t('Cart Updated!')}
      subtitle={subtitle}
      body={isCartEmpty ? undefined : pendingNames?.join('\n')}
      containerStyle={Styles.alignCenter}
      buttonLabel={t('Ok')}
      onPress={() => {
        clear();
        AnalyticsService.trackRevalidateAddressAlertClicked();
      }}
    />
  );
}

/** `pendingNames` collects the products of every correction; undefined when there is none to tell. */
function usePendingCorrection() {
  const { didCartUpdate, adjustedItemNames } = useDidCartChange();
  const didHubChange = useDidHubChange();
  const isSwitching = useAppSelector(selectCurrentAssortmentSwitching);
  // The cart is corrected to the new hub once its catalogue has arrived, however long that takes.
  const isLoaded = useAppSelector(selectIsInventoryLoaded);
  const isNewlyLoaded = usePrevious(isLoaded, HUB_CHANGE_WINDOW_MS) === false && isLoaded;
  const [pendingNames, setPendingNames] = useState<string[]>();

  if (didCartUpdate && (pendingNames || isSwitching || didHubChange || isNewlyLoaded)) {
    const names = [...new Set([...(pendingNames ?? []), ...adjustedItemNames])];
    if (names.length !== pendingNames?.length) setPendingNames(names);
  }
  return { pendingNames, clear: () => setPendingNames(undefined) };
}
