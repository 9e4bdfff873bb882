import { useNavigation } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import { selectCheckoutFormattedShippingAddress } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Icon, SectionRow } from '@/ui';

interface CheckoutDeliveryAddressSelectionProps {
  /** Also makes the row open nothing. */
  hideChevron?: boolean;
  hideSeparator?: boolean;
  /** An empty text shows no title. */
  heading?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Leads to the apartment number and the notes for the rider. */
export function CheckoutDeliveryAddressSelection({
  heading,
  ...row
}: CheckoutDeliveryAddressSelectionProps) {
  const t = useText();
  const { navigate } = useNavigation();
  const address = useAppSelector(selectCheckoutFormattedShippingAddress);
  return (
    <SectionRow
      {...row}
      onPress={row.hideChevron ? undefined : () => navigate('CheckoutDeliveryAddressScreen')}
      icon={<Icon name="office" />}
      title={heading ?? t('Address')}
      text={address}
      placeholder={t('Select Delivery Address')}
      textTestId="delivery-address-section-text"
    />
  );
}
