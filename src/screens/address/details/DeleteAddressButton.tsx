/*
 * Puts a confirmation between the delete button and the actual deletion. The button press just
 * opens the dialog; the deleteAddress callback runs from the dialog's right button. The open flag
 * lives here, while the deletion and its loading state belong to the owner.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { ConfirmationModal, GeneralButton, Icon } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { labelAttributes } from '../addressLabels';

interface DeleteAddressButtonProps {
  labelId: string;
  isLoading: boolean;
  deleteAddress: () => void;
}

export function DeleteAddressButton({
  labelId,
  isLoading,
  deleteAddress,
}: DeleteAddressButtonProps) {
  const { formatMessage } = useIntl();
  // Local because the owner needs to know of a confirmed deletion, not of the question.
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  return (
    <>
      <GeneralButton
        testID="delete-address-button"
        label={formatMessage({ id: 'jdTzmC', defaultMessage: 'Delete Address' })}
        labelStyle={styles.label}
        backgroundColor={Colors.transparent}
        disabledBackgroundColor={Colors.transparent}
        shadow={false}
        shouldShowLoading={isLoading}
        containerStyle={Styles.marginBottom0}
        onPress={() => {
          // Tracked when the question opens, so deletions that are then cancelled are counted too.
          AnalyticsService.trackDeleteAddressClicked(labelAttributes(labelId));
          setOpen(true);
        }}
      />
      <ConfirmationModal
        open={open}
        onClose={close}
        disableCloseButton
        icon={<Icon name="cart-fail" size={vp(84)} />}
        title={formatMessage({
          id: '0IrMah',
          defaultMessage: 'Are you sure you want to delete this address?',
        })}
        subtitle={formatMessage({ id: 'DZq4iY', defaultMessage: "This action can't be undone." })}
        leftButton={{
          label: formatMessage({ id: 'MYD0qQ', defaultMessage: 'Cancel' }),
          onPress: close,
        }}
        rightButton={{
          label: formatMessage({ id: '1RbUUj', defaultMessage: 'Delete' }),
          // The dialog closes without waiting for the deletion, since deleteAddress returns
          // nothing to wait for. Progress shows on the button behind it through isLoading.
          onPress: () => {
            deleteAddress();
            close();
          },
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ label: { color: Colors.accentPrimary500 } });
