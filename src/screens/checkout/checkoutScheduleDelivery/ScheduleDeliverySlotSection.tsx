import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import type { DeliverySlotOption } from './getSlotsData';
import { ScheduleTimeButton } from './ScheduleTimeButton';

const PAGE_SIZE = 8;

interface SlotSectionProps {
  initialDisplayLimit?: number;
  slots: DeliverySlotOption[];
  selectedSlotId?: string;
  onPress: (slotId: string) => void;
}

export function ScheduleDeliverySlotSection({
  initialDisplayLimit = PAGE_SIZE,
  slots,
  selectedSlotId,
  onPress,
}: SlotSectionProps) {
  const t = useText();
  const [limit, setLimit] = useState(initialDisplayLimit);
  return (
    <View style={styles.section}>
      <Text role="heading" style={Typography.hero3}>
        {t('Delivery time')}
      </Text>
      {slots.slice(0, limit).map(({ id, title, deliveryFee, available, remaining }) => (
        <ScheduleTimeButton
          key={id}
          slotId={id}
          time={title}
          fee={deliveryFee}
          remaining={remaining}
          active={id === selectedSlotId}
          disabled={!available}
          onPress={onPress}
        />
      ))}
      {slots.length > limit && (
        <Touchable onPress={() => setLimit(limit + PAGE_SIZE)}>
          <Text style={styles.more}>{t('Show more schedules')}</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: vp(16), marginTop: vp(24) },
  more: {
    ...Typography.body1,
    ...Styles.centerText,
    paddingVertical: vp(12),
    color: Colors.accentPrimary500,
  },
});
