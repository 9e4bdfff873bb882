import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { defineMessage, type MessageDescriptor } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useWhenOutOfSight } from '@/navigation/useWhenOutOfSight';
import { useAppSelector } from '@/state/access';
import {
  useIsScheduledDeliveryEnabledForCoreOrPlus,
  useStoreHourMessage,
} from '@/state/hub/deliveryModes';
import { selectHubEta } from '@/state/hub/hubSelectors';
import type { HubEta } from '@/state/hub/hubTypes';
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

/**
 * Says that the store is closed or, failing that, why deliveries take longer. A notice that is late
 * must not push home's rows along, so it comes once nobody looks at them.
 */
export function HomeToastContainer({ isCovered }: { isCovered: () => boolean }) {
  const hubEta = useAppSelector(selectHubEta);
  const { storeHourMessage } = useStoreHourMessage();
  // Each refresh brings a new record, so a closed notice comes back with it.
  const [closedEta, setClosedEta] = useState<HubEta | null>();
  const { type, comment } = (hubEta !== closedEta && hubEta?.eta) || {};
  const dueDelay = comment && type !== EtaType.Default ? (type ?? '') : undefined;

  const room = useRef<ComponentRef<typeof View>>(null);
  const storeHours = useHeldInSight(storeHourMessage, room, isCovered);
  const [delay, setDelay] = useState(dueDelay);
  useWhenOutOfSight(room, delay !== dueDelay, () => setDelay(dueDelay), isCovered);
  const closeDelay = () => {
    setClosedEta(hubEta);
    setDelay(undefined);
  };
  return (
    <View ref={room} collapsable={false}>
      {storeHours ? (
        <StoreHoursToast text={storeHours} />
      ) : (
        delay !== undefined && <DelayToast type={delay} onClose={closeDelay} />
      )}
    </View>
  );
}

function StoreHoursToast({ text }: { text: string }) {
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
      style={styles.frame}
    />
  );
}

function DelayToast({ type, onClose }: { type: string; onClose: () => void }) {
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
