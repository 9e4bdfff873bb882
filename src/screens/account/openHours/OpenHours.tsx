/*
 * Shows the opening hours of the hub that serves the address, read from the store and fetched if
 * no answer is there yet. The hub's week goes through mapWeekHours into Week, which pairs the rows
 * with weekday names by position. In plus mode a single sentence replaces the table.
 */
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { fetchHubEta } from '@/session/hubLookups';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubEta, selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { OpeningHours } from '@/state/hub/hubTypes';
import { selectIsCoreDeliverModeInstant } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
import { LoadedContent, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { trackStoreHoursViewed } from '../hubState';
import { formatHours, mapWeekHours } from './weekHours';

export function OpenHours() {
  const t = useText();
  const hubEta = useAppSelector(selectHubEta);
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const dispatch = useAppDispatch();
  // Ends the loading state that stands for "no answer yet": once a request has failed, the retry
  // can show. It is not reset, so during a retry the loading state comes from isLoading alone.
  const [hasFailed, setHasFailed] = useState(false);
  // Without unwrap a failed thunk would still resolve, with its rejected action, and onError would
  // not run.
  const [load, isLoading] = useRequest(() => dispatch(fetchHubEta()).unwrap(), {
    onError: () => setHasFailed(true),
  });
  // Null is a response: no hub serves the address.
  const isUnknown = hubEta === undefined;
  // A stored null makes isUnknown false, just as a hub does, because it already answers the
  // question.
  useOnFocus(load, isUnknown);
  const hubState = hubEta?.state;
  // Runs after the first render and again when the state changes, not on other renders.
  useEffect(() => trackStoreHoursViewed(hubState), [hubState]);

  return (
    <LoadedContent
      isLoading={isLoading || (isUnknown && !hasFailed)}
      isEmpty={!hubEta}
      onRetry={load}
    >
      <View {...generateTestID('store-hours')} style={styles.hours}>
        <Text role="heading" {...generateTestID('store-hours-title')} style={styles.title}>
          {t('Store Hours')}
        </Text>
        {isPlus ? <OpenHoursPlusContainer /> : <Week rows={mapWeekHours(hubEta?.weekHours)} />}
        <Text {...generateTestID('store-hours-note')} style={styles.note}>
          <Text style={Typography.body4}>{`${t('Note')}: `}</Text>
          {t(
            'The safety of our team is our top priority. On occasion, we may need to halt deliveries or temporarily close during regular hours due to weather or other unforeseen circumstances.',
          )}
        </Text>
      </View>
    </LoadedContent>
  );
}

/** The rows start with Monday's. */
function Week({ rows }: { rows: (OpeningHours | undefined)[] }) {
  const t = useText();
  const intl = useIntl();
  const isInstantOnly = useAppSelector(selectIsCoreDeliverModeInstant);
  // No rows means that the hours are unknown. Going on would label all seven days as closed.
  if (rows.length === 0) return null;

  // Must keep the order of DAYS in weekHours.ts, since rows are matched by index: index 3 is
  // Thursday here and weekHours.Th there.
  const weekdays = [
    t('Monday'),
    t('Tuesday'),
    t('Wednesday'),
    t('Thursday'),
    t('Friday'),
    t('Saturday'),
    t('Sunday'),
  ];
  // A row from 08:00 to 22:00 reads "08:00 - 22:00" in a locale with a 24-hour clock; a day
  // without a row reads as closed.
  const hoursOf = (row?: OpeningHours) =>
    row ? `${formatHours(row.open, intl)} - ${formatHours(row.close, intl)}` : t('Closed');
  return (
    <>
      <View style={styles.week}>
        {weekdays.map((day, index) => (
          <View key={day} accessible {...generateTestID(`day-hour-${day}`)} style={styles.day}>
            <Text style={Typography.body1}>{`${day}: `}</Text>
            <Text style={styles.times}>{hoursOf(rows[index])}</Text>
          </View>
        ))}
      </View>
      {!isInstantOnly && (
        <Text style={styles.hint}>{t('If the store is closed, you can schedule your order!')}</Text>
      )}
    </>
  );
}

function OpenHoursPlusContainer() {
  const t = useText();
  return <Text style={styles.hint}>{t('You can schedule your order whenever you want!')}</Text>;
}

const styles = StyleSheet.create({
  hours: { gap: vp(24), paddingHorizontal: vp(20) },
  title: { ...Typography.hero1, ...Styles.centerText },
  week: { padding: vp(16), borderRadius: 16, backgroundColor: Colors.backgroundPrimary300 },
  day: { ...Styles.rowBetweenCenterItems, minHeight: vp(40) },
  times: { ...Typography.body3, fontVariant: ['tabular-nums'] },
  hint: { ...Typography.body1, ...Styles.centerText, color: Colors.accentPrimary500 },
  note: { ...Typography.body315, color: Colors.supportSecondary700 },
});
