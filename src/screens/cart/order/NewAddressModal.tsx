import { useState } from 'react';
import { useText } from '@/i18n/useText';
import { addressLine } from '@/screens/address/addressLine';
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
  return (
    <HubChangeModal
      open={Boolean(address)}
      title={t('Delivery to {address}', { address: addressLine(shown ?? {}) })}
      subtitle={t(
        'This is your saved address. Please check your cart: products and prices may have changed.',
      )}
      buttonLabel={t('Ok')}
      onPress={onPress}
    />
  );
}
