import { useState } from 'react';
import { useText } from '@/i18n/useText';
import { HubChangeModal } from '@/screens/address/dialogs/HubChangeModal';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

interface NewAddressModalProps {
  address?: DeliveryAddress;
  onPress: () => void;
}

/** Names the address from the account that the order will go to, before the customer orders. */
export function NewAddressModal({ address, onPress }: NewAddressModalProps) {
  const t = useText();
  // Keeps the text while the dialog fades out.
  const [shown, setShown] = useState(address);
  if (address && address !== shown) setShown(address);
  const { selectedAddress, formattedAddress, aptNumber } = shown ?? {};
  return (
    <HubChangeModal
      open={Boolean(address)}
      title={t('We will deliver to your saved address')}
      subtitle={[selectedAddress || formattedAddress, aptNumber].filter(Boolean).join(', ')}
      body={t('Please check your cart: products and prices may have changed.')}
      buttonLabel={t('Ok')}
      onPress={onPress}
    />
  );
}
