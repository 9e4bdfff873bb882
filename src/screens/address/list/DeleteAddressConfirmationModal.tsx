/*
 * Asks for confirmation before a saved address is deleted, naming the address in the title. It
 * holds no state: the owner controls the visibility and handles both answers.
 */
import { useIntl } from 'react-intl';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { ConfirmationModal, Icon } from '@/ui';
import { Colors, vp } from '@/ui/theme';

interface DeleteAddressConfirmationModalProps {
  /**
   * Destructured on every render, so an address must be passed even while the modal is hidden.
   */
  addressToBeDeleted: DeliveryAddress;
  showDeleteAddressModal: boolean;
  /**
   * Confirming does not call closeDeleteAddressModal, so the owner must also hide the modal after
   * this.
   */
  onDeleteConfirmPress: () => void;
  closeDeleteAddressModal: () => void;
}

/**
 * The defaults keep the word 'undefined' out of the title: a missing street leaves just the route
 * and a trailing space.
 */
export function DeleteAddressConfirmationModal({
  addressToBeDeleted: { route = '', street = '' },
  showDeleteAddressModal,
  onDeleteConfirmPress,
  closeDeleteAddressModal,
}: DeleteAddressConfirmationModalProps) {
  const { formatMessage } = useIntl();
  return (
    <ConfirmationModal
      open={showDeleteAddressModal}
      onClose={closeDeleteAddressModal}
      disableCloseButton
      icon={<Icon name="delete_address_modal" size={vp(84)} />}
      iconBackgroundColor={Colors.white}
      title={formatMessage(
        { id: 'iRB1XX', defaultMessage: 'Do you want to delete the address {formattedAddress}?' },
        { formattedAddress: `${route} ${street}` },
      )}
      subtitle={formatMessage({
        id: '+a0JfN',
        defaultMessage: 'You can register the address again later, if necessary.',
      })}
      leftButton={{
        label: formatMessage({ id: 'MYD0qQ', defaultMessage: 'Cancel' }),
        onPress: closeDeleteAddressModal,
      }}
      rightButton={{
        label: formatMessage({ id: '1RbUUj', defaultMessage: 'Delete' }),
        backgroundColor: Colors.systemError400,
        onPress: onDeleteConfirmPress,
      }}
    />
  );
}
