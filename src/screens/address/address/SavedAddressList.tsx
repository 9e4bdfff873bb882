import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { selectLocaleConfig } from '@/state/session/sessionSelectors';
import { LoadedContent } from '@/ui';
import { vp } from '@/ui/theme';
import { getAddressLabelIcon, getAddressLabelName, labelAttributes } from '../addressLabels';
import { addressLine, tellApart } from '../addressLine';
import { mapLocationOf } from '../defaultRegion';
import { useSaveAddressFlow } from '../useSaveAddressFlow';
import { AddressCard } from './AddressCard';
import { DeleteAddressConfirmationModal } from './DeleteAddressConfirmationModal';
import type { useAddressList } from './useAddressList';
import { useAddressRoutes } from './useAddressRoutes';
import { PLACEHOLDER_ID } from './useChooseAddress';

interface SavedAddressListProps {
  list: ReturnType<typeof useAddressList>;
  /** The address whose hub is being looked up. */
  choosingId?: string;
  isDisabled: boolean;
  onSelectAddressPress: (address: DeliveryAddress) => void;
  onDeleted: () => void;
  onDeleteFailed: () => void;
}

export function SavedAddressList({
  list: { addresses, isLoading, reload },
  choosingId,
  isDisabled,
  onSelectAddressPress,
  onDeleted,
  onDeleteFailed,
}: SavedAddressListProps) {
  const t = useText();
  const { locale } = useAppSelector(selectLocaleConfig);
  const held = useAppSelector(selectDeliveryAddress);
  const hubId = useAppSelector(selectHubId);
  const { openMap } = useAddressRoutes();
  // Kept after the dialog closes: its title names the address while it fades out.
  const [addressToBeDeleted, setAddressToBeDeleted] = useState<DeliveryAddress>({});
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  const { deleteAddress, isDeleting } = useSaveAddressFlow({
    paramAddressObject: addressToBeDeleted,
    onAddressDeleted: onDeleted,
    onAddressDeletedError: onDeleteFailed,
  });

  const edit = (address: DeliveryAddress) => {
    if (!address.id || !address.lat || !address.lng) return;
    AnalyticsService.trackEditAddressClicked(labelAttributes(address.labelId));
    openMap({ address, location: mapLocationOf(address) });
  };
  const askToDelete = (address: DeliveryAddress) => {
    setAddressToBeDeleted(address);
    setIsDialogOpen(true);
    AnalyticsService.trackDeleteAddressClicked(labelAttributes(address.labelId));
  };

  // Without a hub the placeholder would lead nowhere.
  const entries = addresses ?? (hubId ? [{ ...held, id: PLACEHOLDER_ID }] : []);
  return (
    <View style={styles.list}>
      {entries.map((address) => (
        <AddressCard
          key={address.id}
          address={address}
          line={addressLine(tellApart(address, entries))}
          labelToRender={getAddressLabelName(locale, address.labelId)}
          iconName={getAddressLabelIcon(address.labelId)}
          isActiveAddress={Boolean(address.isActive) && address.id === held.id}
          isBeingChosen={address.id === choosingId}
          isDisabled={isDisabled || isDeleting}
          hasOptions={address.id !== PLACEHOLDER_ID}
          onSelectAddressPress={onSelectAddressPress}
          onEditAddressPress={edit}
          showDeleteAddressModal={askToDelete}
        />
      ))}
      <LoadedContent
        isEmpty={!addresses}
        isLoading={isLoading}
        failureText={t("We couldn't load your saved addresses")}
        onRetry={reload}
      />
      <DeleteAddressConfirmationModal
        addressToBeDeleted={tellApart(addressToBeDeleted, entries)}
        showDeleteAddressModal={isDialogOpen}
        closeDeleteAddressModal={() => setIsDialogOpen(false)}
        onDeleteConfirmPress={() => {
          deleteAddress();
          setIsDialogOpen(false);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: vp(10) } });
