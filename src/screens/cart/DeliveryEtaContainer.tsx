import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { useAvailableDeliveryModeForCurrentAssortment } from '@/state/hub/deliveryModes';
import { selectHubEta, selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { HubState } from '@/state/schemaEnums.generated';
import { selectIsDeliveryKnown } from '@/state/session/sessionSelectors';
import { Icon, type IconName, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const PLUS_COLORS = {
  backgroundColor: Colors.white,
  borderColor: Colors.brandSecondary200,
  iconBackgroundColor: Colors.brandSecondary200,
};

/** How soon the order would arrive, or that it will be scheduled. */
export function DeliveryEtaContainer() {
  const t = useText();
  const mode = useAvailableDeliveryModeForCurrentAssortment();
  const isClosed = useAppSelector((state) => selectHubEta(state)?.state === HubState.Closed);
  const minutes = useAppSelector((state) => selectHubEta(state)?.eta?.mins);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const isKnown = useAppSelector(selectIsDeliveryKnown);

  // The cart's lines must not move when the estimate comes.
  if (!isKnown) return <View style={styles.room} />;
  if (isClosed && mode === DeliveryModes.INSTANT) return null;
  if (
    mode === DeliveryModes.SCHEDULED_ONLY ||
    (isClosed && mode === DeliveryModes.INSTANT_OR_SCHEDULED)
  ) {
    return (
      <DeliveryStatusWidget
        icon="clock"
        statusText={t('Scheduled delivery')}
        {...(isPlus && PLUS_COLORS)}
      />
    );
  }
  if (!minutes) return null;
  const deliveryIn = t('Delivery in');
  return <DeliveryStatusWidget statusText={`${deliveryIn} ${minutes} min`} />;
}

interface DeliveryStatusWidgetProps {
  statusText: string;
  icon?: IconName;
  backgroundColor?: string;
  borderColor?: string;
  iconBackgroundColor?: string;
}

function DeliveryStatusWidget({
  statusText,
  icon = 'delivery-small',
  backgroundColor = Colors.backgroundPrimary100,
  borderColor = Colors.supportSecondary100,
  iconBackgroundColor = Colors.supportPrimary150,
}: DeliveryStatusWidgetProps) {
  const testID = generateTestID('delivery-eta-widget');
  return (
    <View {...testID} style={[styles.pill, { backgroundColor, borderColor }]}>
      <View {...testID} style={[styles.circle, { backgroundColor: iconBackgroundColor }]}>
        <Icon name={icon} size={vp(17)} />
      </View>
      <Text {...generateTestID('delivery-eta-widget-text')} style={Typography.body4}>
        {statusText}
      </Text>
    </View>
  );
}

const PILL_HEIGHT = vp(38);
const PILL_MARGIN = vp(8);

const styles = StyleSheet.create({
  room: { height: PILL_HEIGHT + PILL_MARGIN },
  pill: {
    ...Styles.rowCenterItems,
    alignSelf: 'center',
    gap: vp(8),
    height: PILL_HEIGHT,
    marginBottom: PILL_MARGIN,
    paddingStart: vp(4),
    paddingEnd: vp(14),
    borderWidth: 1,
    borderRadius: PILL_HEIGHT / 2,
  },
  circle: { ...Styles.centerContent, width: vp(28), height: vp(28), borderRadius: vp(14) },
});
