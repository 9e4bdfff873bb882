import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { selectCartProductsList, selectIsCartWaitingForInventory } from '@/cart/cartSelectors';
import { selectCartTotalValue } from '@/cart/cartTotalSelectors';
import { useCartRecommendedProducts } from '@/cart/useCartRecommendedProducts';
import { useLocalizedCurrency } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { usePoll } from '@/lib/usePoll';
import { useIsKeyboardVisible } from '@/platform/device/useKeyboard';
import { useAppSelector } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { useCoreDeliveryMode } from '@/state/hub/deliveryModes';
import {
  selectHubEta,
  selectIsHubClosed,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import { GeneralButton, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { MOVDeliveryFeeContainer } from '../deliveryFee/MOVDeliveryFeeContainer';
import { cartMessages } from '../messages';

const MAX_HOURS_WAIT_MS = 10_000;

interface CartFooterContainerProps {
  showLoading: boolean;
  onContinueToCheckoutButtonPress: (recommendedProducts: InventoryProduct[]) => void;
}

/** The panel over the bottom of the list: fee progression, subtotal and "Continue". */
export function CartFooterContainer({
  showLoading,
  onContinueToCheckoutButtonPress,
}: CartFooterContainerProps) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const subtotal = useLocalizedCurrency(useAppSelector(selectCartTotalValue));
  const isWaiting = useAppSelector(selectIsCartWaitingForInventory);
  const { products: recommendedProducts } = useCartRecommendedProducts(true);
  const { isDisabled, isLoading } = useContinueButton();
  const { isKeyboardVisible } = useIsKeyboardVisible();
  if (isKeyboardVisible) return null;

  return (
    <View
      {...generateTestID('cart-footer-wrapper')}
      style={[styles.panel, { paddingBottom: Math.max(bottom, vp(16)) }]}
    >
      <MOVDeliveryFeeContainer />
      <View style={Styles.rowCenterItems}>
        <View style={styles.total}>
          <Text style={Typography.label2}>{t(cartMessages.subtotal)}</Text>
          <Text
            {...generateTestID('cart-footer-subtotal-label')}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={styles.amount}
          >
            {isWaiting ? '…' : subtotal}
          </Text>
        </View>
        <GeneralButton
          testID="continue-to-checkout"
          label={t('Continue')}
          disabled={isDisabled}
          shouldShowLoading={showLoading || isLoading}
          onPress={() => onContinueToCheckoutButtonPress(recommendedProducts)}
          containerStyle={styles.buttonBox}
        />
      </View>
    </View>
  );
}

/**
 * An instant order needs an open store, so the button waits until it is known whether it is. If that
 * takes too long, the server decides.
 */
function useContinueButton() {
  const isEmpty = useAppSelector((state) => selectCartProductsList(state).length === 0);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isClosed = useAppSelector(selectIsHubClosed);
  const hasNoHours = useAppSelector((state) => selectHubEta(state) === undefined);
  const [areHoursLate, setAreHoursLate] = useState(false);
  usePoll(() => setAreHoursLate(true), hasNoHours ? MAX_HOURS_WAIT_MS : null);
  const isInstantOnly = useCoreDeliveryMode() === DeliveryModes.INSTANT;
  const needsOpenStore = isInstantOnly && !isPlus;
  return {
    isDisabled: isEmpty || (needsOpenStore && isClosed),
    isLoading: !isEmpty && needsOpenStore && hasNoHours && !areHoursLate,
  };
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    zIndex: 1,
    bottom: 0,
    width: '100%',
    padding: vp(16),
    borderTopLeftRadius: vp(20),
    borderTopRightRadius: vp(20),
    backgroundColor: Colors.backgroundPrimary50,
    boxShadow: '0 -4px 16px rgba(13, 41, 100, 0.1)',
  },
  total: { width: '35%', gap: vp(2), paddingEnd: vp(8) },
  amount: { ...Typography.title1, color: Colors.supportPrimary400 },
  buttonBox: { width: '65%' },
});
