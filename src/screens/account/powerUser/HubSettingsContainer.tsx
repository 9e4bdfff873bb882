import { Text, View } from 'react-native';
import { useAllHubsFromHubConfigQuery } from '@/api/operations.generated';
import { selectInventorySize } from '@/catalog/inventorySelectors';
import { buildSettings } from '@/platform/buildSettings';
import { useAppDispatch, useAppSelector } from '@/state/access';
import {
  selectApiUrl,
  selectDeliveryAddress,
  selectHubCurrencyCode,
  selectHubId,
  selectPlusHubId,
} from '@/state/hub/hubSelectors';
import { selectIsTovuPlusV1Enabled } from '@/state/session/sessionSelectors';
import { trigger } from '@/ui';
import { Typography, vp } from '@/ui/theme';
import { chooseHub } from './hubChoice';
import { HubPicker } from './HubPicker';

export function HubSettingsContainer() {
  const dispatch = useAppDispatch();
  const { data } = useAllHubsFromHubConfigQuery();
  const hubId = useAppSelector(selectHubId);
  const lines = [
    ['Env: ', buildSettings.ENV],
    ['HubId: ', hubId],
    ['PlusHubId: ', useAppSelector(selectPlusHubId)],
    ['Is plus enabled: ', useAppSelector(selectIsTovuPlusV1Enabled)],
    ['API URI: ', useAppSelector(selectApiUrl)],
    ['Currency Code: ', useAppSelector(selectHubCurrencyCode)],
    ['# SKUs: ', useAppSelector(selectInventorySize)],
    ['Delivery Address: ', useAppSelector(selectDeliveryAddress).formattedAddress],
  ] as const;

  const hubs = data?.hubs ?? [];
  const pick = (id: string) => {
    trigger('selection');
    const hub = hubs.find((listed) => listed.id === id);
    if (hub) dispatch(chooseHub(hub));
  };

  return (
    <View style={{ gap: vp(4) }}>
      <HubPicker
        hubIds={hubs.flatMap(({ id }) => id || []).sort()}
        selected={hubId}
        onPick={pick}
      />
      {lines.map(([label, value]) => (
        <Text key={label} style={Typography.subtitle2}>
          {label}
          {String(value ?? '')}
        </Text>
      ))}
    </View>
  );
}
