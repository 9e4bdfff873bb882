/*
 * Passes the hub's state from the store to trackStoreHoursViewed and renders OpenHours. The texts
 * are translated here on each render, the weekday names from Monday on.
 */
import { useEffect } from 'react';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectHubEtaState, trackStoreHoursViewed } from '../hubState';
import { OpenHours } from './OpenHours';

export function OpenHoursContainer() {
  const t = useText();
  const hubState = useAppSelector(selectHubEtaState);
  // Depends on the state alone, so a render for another reason, such as a new language, does not
  // track again.
  useEffect(() => trackStoreHoursViewed(hubState), [hubState]);

  return (
    <OpenHours
      title={t('Store Hours')}
      noteTitle={t('Note')}
      note={t(
        'The safety of our team is our top priority. On occasion, we may need to halt deliveries or temporarily close during regular hours due to weather or other unforeseen circumstances.',
      )}
      weekdays={[
        t('Monday'),
        t('Tuesday'),
        t('Wednesday'),
        t('Thursday'),
        t('Friday'),
        t('Saturday'),
        t('Sunday'),
      ]}
      closedLabel={t('Closed')}
    />
  );
}
