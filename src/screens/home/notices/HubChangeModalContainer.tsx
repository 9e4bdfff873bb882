import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectCart } from '@/cart/cartSelectors';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { HubChangeModal } from '@/screens/address/dialogs/HubChangeModal';
import { useAppSelector } from '@/state/access';
import { selectCurrentAssortmentSwitching } from '@/state/hub/hubSelectors';
import { useDidCartChange, useDidHubChange } from '@/state/session/changeDetectors';
import { Icon } from '@/ui';
import { Styles, vp } from '@/ui/theme';

/** Lists what left the cart after a change of hub or assortment, once home is in front. */
export function HubChangeModalContainer() {
  const t = useText();
  const isCartEmpty = useAppSelector((state) => Object.keys(selectCart(state)).length === 0);
  const { pendingNames, clear } = usePendingCorrection();
  const open = useIsFocused() && pendingNames !== undefined;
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
  const [pendingNames, setPendingNames] = useState<string[]>();

  if (didCartUpdate && (pendingNames || isSwitching || didHubChange)) {
    const names = [...new Set([...(pendingNames ?? []), ...adjustedItemNames])];
    if (names.length !== pendingNames?.length) setPendingNames(names);
  }
  return { pendingNames, clear: () => setPendingNames(undefined) };
}
