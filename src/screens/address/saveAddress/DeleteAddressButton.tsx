import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { ConfirmationModal, GeneralButton, Icon } from '@/ui';
import { vp } from '@/ui/theme';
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
  const t = useText();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  return (
    <>
      <GeneralButton
        variant="plain"
        testID="delete-address-button"
        label={t('Delete Address')}
        shouldShowLoading={isLoading}
        onPress={() => {
          AnalyticsService.trackDeleteAddressClicked(labelAttributes(labelId));
          setOpen(true);
        }}
      />
      <ConfirmationModal
        open={open}
        onClose={close}
        disableCloseButton
        icon={<Icon name="cart-fail" size={vp(84)} />}
        title={t('Are you sure you want to delete this address?')}
        subtitle={t("This action can't be undone.")}
        leftButton={{
          label: t('Cancel'),
          onPress: close,
        }}
        rightButton={{
          label: t('Delete'),
          onPress: () => {
            deleteAddress();
            close();
          },
        }}
      />
    </>
  );
}
