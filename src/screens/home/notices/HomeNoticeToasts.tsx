import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { defineMessage, type MessageDescriptor } from 'react-intl';
import { StyleSheet } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
import { useAppSelector } from '@/state/access';
import {
  useIsScheduledDeliveryEnabledForCoreOrPlus,
  useStoreHourMessage,
} from '@/state/hub/deliveryModes';
import { selectHubEta } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { EtaType, HubState } from '@/state/schemaEnums.generated';
import { type IconName, Toast, ToastIcon } from '@/ui';
import { vp } from '@/ui/theme';

const DELAY_REASONS: Record<string, { icon: IconName; message: MessageDescriptor }> = {
  [EtaType.SevereWeather]: {
    icon: ToastIcon.notificationSevereWeather,
    message: defineMessage({
      defaultMessage: 'Hang tight! Severe weather may cause delays.',
    }),
  },
  [EtaType.AccidentHeavyTraffic]: {
    icon: ToastIcon.notificationHeavyTraffic,
    message: defineMessage({
      defaultMessage: 'Hang tight! A disturbance in your area may cause some delays.',
    }),
  },
  [EtaType.SurgeInDemand]: {
    icon: ToastIcon.notificationOrderSurge,
    message: defineMessage({
      defaultMessage: 'Hang tight! Our team is experiencing higher order demand.',
    }),
  },
};

export function StoreHoursToast({ text, onClose }: { text: string; onClose?: () => void }) {
  const { navigate } = useNavigation();
  const hubEta = useAppSelector(selectHubEta);
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();
  const { storeHourMessageToastDisabled } = useStoreHourMessage();
  return (
    <Toast
      kind={canSchedule ? 'info' : 'error'}
      visible
      text={text}
      iconName={canSchedule ? ToastIcon.clock : ToastIcon.notificationAttention}
      disabled={storeHourMessageToastDisabled}
      onPress={() => {
        AnalyticsService.trackStoreHoursClicked({
          'Hub State': hubEta?.state ?? HubState.Closed,
        });
        navigate('OpenHoursScreen', { path: OpenHoursPaths.HomeScreen });
      }}
      shouldShowX={Boolean(onClose)}
      handleClose={onClose}
      style={styles.frame}
    />
  );
}

export function DelayToast({ type, onClose }: { type: string; onClose: () => void }) {
  const t = useText();
  const reason = DELAY_REASONS[type];
  useEffect(() => {
    if (!reason) LOG.warn('Error icon type value does not match mapping');
  }, [reason]);
  return (
    <Toast
      kind="info"
      visible
      text={reason ? t(reason.message) : ''}
      iconName={reason?.icon ?? ToastIcon.attention}
      shouldShowX
      handleClose={onClose}
      style={styles.frame}
    />
  );
}

const styles = StyleSheet.create({
  frame: { paddingHorizontal: vp(16), marginBottom: vp(8) },
});
