import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import type { DeliverySlotGroup } from './getSlotsData';

type OnDatePress = (date: string, index: number) => void;

interface DateSectionProps {
  dates?: DeliverySlotGroup[];
  activeIndex: number;
  onPress: OnDatePress;
}

export function ScheduleDeliveryDateSection({ dates, activeIndex, onPress }: DateSectionProps) {
  if (!dates) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.lane}
      contentContainerStyle={styles.days}
    >
      {dates.map(({ date, dayTitle, dateTitle }, index) => (
        <ScheduleDateButton
          key={date}
          {...{ date, index, onPress }}
          title={dayTitle}
          subTitle={dateTitle}
          active={index === activeIndex}
        />
      ))}
    </ScrollView>
  );
}

interface DateButtonProps {
  date: string;
  index: number;
  title: string;
  subTitle: string;
  active: boolean;
  onPress: OnDatePress;
}

function ScheduleDateButton({ date, index, title, subTitle, active, onPress }: DateButtonProps) {
  // "Quarta-feira" does not fit, and "Quarta" says the same.
  const [day] = title.split('-feira');
  return (
    <Touchable
      role="radio"
      aria-checked={active}
      onPress={() => !active && onPress(date, index)}
      style={[styles.button, active && styles.activeButton]}
    >
      <View style={Styles.flexCenterContent}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.day, active && styles.activeDay]}
        >
          {day}
        </Text>
      </View>
      <View style={[styles.band, active && styles.activeBand]}>
        <Text style={[styles.date, active && styles.activeDate]}>{subTitle}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The days scroll from edge to edge of the sheet.
  lane: { marginHorizontal: -vp(16), marginTop: vp(20) },
  days: { gap: vp(12), paddingHorizontal: vp(16) },
  button: {
    width: vp(92),
    height: vp(64),
    borderRadius: vp(8),
    borderWidth: 2,
    borderColor: Colors.supportSecondary100,
    overflow: 'hidden',
  },
  activeButton: { borderColor: Colors.accentPrimary500 },
  day: { ...Typography.body4, color: Colors.supportSecondary600 },
  activeDay: { color: Colors.accentPrimary500 },
  band: { ...Styles.centerContent, height: vp(24), backgroundColor: Colors.supportSecondary100 },
  activeBand: { backgroundColor: Colors.accentPrimary500 },
  date: { ...Typography.label1, color: Colors.supportSecondary700 },
  activeDate: { color: Colors.white },
});
