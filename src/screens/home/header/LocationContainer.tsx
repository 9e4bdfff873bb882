import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { buildSettings } from '@/platform/buildSettings';
import { getAddressLabelName } from '@/screens/address/addressLabels';
import {
  selectIsAssortmentLoading,
  useAreBothAssortmentsOffered,
  useDisableAssortmentModeChange,
} from '@/screens/address/useDisableAssortmentModeChange';
import { DEFAULT_ADDRESS_LABEL_ID } from '@/session/addressConversions';
import { useAppSelector } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { useCoreDeliveryMode, useIsScheduledDeliveryEnabled } from '@/state/hub/deliveryModes';
import {
  selectDeliveryAddress,
  selectHubEta,
  selectIsHubOpened,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { selectIsDeliveryKnown, selectLocaleConfig } from '@/state/session/sessionSelectors';
import { WemuLogo } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { ADDRESS_LINE_HEIGHT, AddressToast } from './AddressToast';
import { EtaButton } from './EtaButton';
import { SuperTovuTooltip } from './SuperTovuTooltip';
import { WemuLogoPowerUser } from './WemuLogoPowerUser';

export const HEADER_HEIGHT = 80;
const DEFAULT_ETA_MINUTES = '15';
const CORE_LOGO = { icon: 'logo-square', width: 40 } as const;
const PLUS_LOGO = { icon: 'tovu-plus-logo', width: 100 } as const;

/** The home's header: where the order goes, and how soon. */
export function LocationContainer() {
  const t = useText();
  const { navigate } = useNavigation();
  const { locale } = useAppSelector(selectLocaleConfig);
  const { labelId, selectedAddress, formattedAddress } = useAppSelector(selectDeliveryAddress);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isKnown = useAppSelector(selectIsDeliveryKnown);
  const isOpen = useAppSelector(selectIsHubOpened);

  const logo = isPlus ? PLUS_LOGO : CORE_LOGO;
  const address = selectedAddress || formattedAddress || t('Specify the address');

  return (
    <View style={styles.header}>
      <View style={styles.row}>
        {buildSettings.POWER_USER ? (
          <WemuLogoPowerUser {...logo} />
        ) : (
          <WemuLogo name={logo.icon} width={logo.width} />
        )}
        <EtaButton
          onPress={() => {
            AnalyticsService.trackAssortmentBottomSheetClicked();
            navigate('TovuPlusSelectionModal');
          }}
          formattedAddress={address}
          etaLabel={useEtaLabel()}
          superTovuMode={isPlus}
          superTovuModeTitle={t('Scheduled')}
          hubClosed={isKnown && !isOpen}
          hubClosedTitle={t('Schedule')}
          isScheduledDeliveryEnabled={useIsScheduledDeliveryEnabled()}
          selectionEnabled={useAreBothAssortmentsOffered()}
          disabled={useDisableAssortmentModeChange()}
          loading={useAppSelector(selectIsAssortmentLoading)}
        />
      </View>
      <AddressToast
        addressLabel={
          labelId === DEFAULT_ADDRESS_LABEL_ID ? undefined : getAddressLabelName(locale, labelId)
        }
        formattedAddress={address}
        editButtonLabel={t('Edit')}
        onPress={() => {
          AnalyticsService.trackAddressWidgetClicked();
          navigate('AddressScreen');
        }}
      />
      <View style={styles.tooltipAnchor}>
        <SuperTovuTooltip />
      </View>
    </View>
  );
}

/** Keeps the header's place until it renders, so that the feed does not jump. */
export function HeaderSpace() {
  return <View style={styles.space} />;
}

function useEtaLabel(): string {
  const t = useText();
  const mode = useCoreDeliveryMode();
  const isKnown = useAppSelector(selectIsDeliveryKnown);
  const eta = useAppSelector((state) => selectHubEta(state)?.eta?.mins) || DEFAULT_ETA_MINUTES;
  useEffect(() => {
    if (mode && mode in DeliveryModes) return;
    LOG.warn(
      'LocationContainer defaulting to instant label since it received unexpected delivery mode',
      mode,
    );
  }, [mode]);
  if (!isKnown) return '…';
  return mode === DeliveryModes.SCHEDULED_ONLY ? t('Schedule Order') : t('{eta} min', { eta });
}

const styles = StyleSheet.create({
  // Above the feed, which the tooltip overlaps.
  header: { zIndex: 1, paddingHorizontal: vp(16) },
  row: { ...Styles.rowBetweenCenterItems, height: HEADER_HEIGHT },
  tooltipAnchor: { position: 'absolute', top: HEADER_HEIGHT - 10, right: vp(16) },
  space: { height: HEADER_HEIGHT + ADDRESS_LINE_HEIGHT },
});
