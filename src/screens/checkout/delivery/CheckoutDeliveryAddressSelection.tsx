import type { StyleProp, ViewStyle } from 'react-native';
import { selectCheckoutFormattedShippingAddress } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Icon, SectionRow } from '@/ui';

interface CheckoutDeliveryAddressSelectionProps {
  onPress?: () => void;
  hideChevron?: boolean;
  hideSeparator?: boolean;
  /** An empty text shows no title. */
  heading?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

export function CheckoutDeliveryAddressSelection({
  heading,
  ...row
}: CheckoutDeliveryAddressSelectionProps) {
  const t = useText();
  const address = useAppSelector(selectCheckoutFormattedShippingAddress);
  return (
    <SectionRow
      {...row}
      icon={<Icon name="office" />}
      title={heading ?? t('Address')}
      text={address}
      placeholder={t('Select Delivery Address')}
      textTestId="delivery-address-section-text"
    />
  );
}
