import { useText } from '@/i18n/useText';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { ConfirmationModal, Icon } from '@/ui';
import { Colors, vp } from '@/ui/theme';

interface DeleteAddressConfirmationModalProps {
  addressToBeDeleted: DeliveryAddress;
  showDeleteAddressModal: boolean;
  onDeleteConfirmPress: () => void;
  closeDeleteAddressModal: () => void;
}

export function DeleteAddressConfirmationModal({
  addressToBeDeleted: { route = '', street = '', aptNumber },
  showDeleteAddressModal,
  onDeleteConfirmPress,
  closeDeleteAddressModal,
}: DeleteAddressConfirmationModalProps) {
  const t = useText();
  return (
    <ConfirmationModal
      open={showDeleteAddressModal}
      onClose={closeDeleteAddressModal}
      disableCloseButton
      icon={<Icon name="delete_address_modal" size={vp(84)} />}
      iconBackgroundColor={Colors.white}
      title={t('Do you want to delete the address {formattedAddress}?', {
        // Without the flat, the question could be about another one of the building.
        formattedAddress: `${route} ${street}${aptNumber ? `, ${aptNumber}` : ''}`,
      })}
      subtitle={t('You can register the address again later, if necessary.')}
      leftButton={{
        label: t('Cancel'),
        onPress: closeDeleteAddressModal,
      }}
      rightButton={{
        label: t('Delete'),
        backgroundColor: Colors.systemError400,
        onPress: onDeleteConfirmPress,
      }}
    />
  );
}
