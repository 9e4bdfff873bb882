import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { defineMessage, type MessageDescriptor } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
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
 * Says that the store is closed or, failing that, why deliveries take longer. The notice heads the
 * feed. One that comes while the customer looks at home must not push the rows along, so until it has
 * its room there, it floats over them.
 */
export function useHomeNotice(isCovered: () => boolean) {
  const hubEta = useAppSelector(selectHubEta);
  const { storeHourMessage } = useStoreHourMessage();
  // Each refresh brings a new record, so a closed notice comes back with it.
  const [closedEta, setClosedEta] = useState<HubEta | null>();
  const [closedMessage, setClosedMessage] = useState('');
  const { type, comment } = (hubEta !== closedEta && hubEta?.eta) || {};
  const hasDelay = Boolean(comment) && type !== EtaType.Default;
  const isDue = Boolean(storeHourMessage) || hasDelay;

  const room = useRef<ComponentRef<typeof View>>(null);
  const [height, setHeight] = useState(0);
  const [hasRoom, setHasRoom] = useState(isDue);
  useWhenOutOfSight(room, hasRoom !== isDue, () => setHasRoom(isDue), isCovered);

  const closeDelay = () => {
    setClosedEta(hubEta);
    setHasRoom(false);
  };
  const notice = storeHourMessage ? (
    <StoreHoursToast
      text={storeHourMessage}
      onClose={hasRoom ? undefined : () => setClosedMessage(storeHourMessage)}
    />
  ) : (
    hasDelay && <DelayToast type={type ?? ''} onClose={closeDelay} />
  );
  const isFloating = !hasRoom && isDue && !(storeHourMessage && storeHourMessage === closedMessage);
  return {
    header: (
      <View
        ref={room}
        collapsable={false}
        // What is no longer due leaves its room until nobody looks.
        style={hasRoom && !isDue && { height }}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {hasRoom && notice}
      </View>
    ),
    floatingNotice: isFloating && <View style={styles.floating}>{notice}</View>,
  };
}

function StoreHoursToast({ text, onClose }: { text: string; onClose?: () => void }) {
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
  floating: { position: 'absolute', top: 0, right: 0, left: 0 },
});
