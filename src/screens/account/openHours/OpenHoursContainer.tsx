import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { useAppSelector } from '@/state/access';
import { selectHubState, trackStoreHoursViewed } from './hubState';
import { OpenHours } from './OpenHours';

export function OpenHoursContainer() {
  const { formatMessage } = useIntl();
  const hubState = useAppSelector(selectHubState);
  useEffect(() => trackStoreHoursViewed(hubState), [hubState]);

  return (
    <OpenHours
      error={!hubState}
      title={formatMessage({ id: 'T7bcBm', defaultMessage: 'Store Hours' })}
      noteTitle={formatMessage({ id: 'jclgdx', defaultMessage: 'Note' })}
      note={formatMessage({
        id: 'XnjxNM',
        defaultMessage:
          'The safety of our team is our top priority. On occasion, we may need to halt deliveries or temporarily close during regular hours due to weather or other unforeseen circumstances.',
      })}
      weekdays={[
        formatMessage({ id: 'oS+73O', defaultMessage: 'Monday' }),
        formatMessage({ id: 'XSXO0t', defaultMessage: 'Tuesday' }),
        formatMessage({ id: 'Rm9qJE', defaultMessage: 'Wednesday' }),
        formatMessage({ id: 'Rx46X9', defaultMessage: 'Thursday' }),
        formatMessage({ id: 'Y0F/vE', defaultMessage: 'Friday' }),
        formatMessage({ id: 'RNiP75', defaultMessage: 'Saturday' }),
        formatMessage({ id: '/HCD2L', defaultMessage: 'Sunday' }),
      ]}
      errorLabel={formatMessage({ id: '6/PjjV', defaultMessage: 'Error' })}
      closedLabel={formatMessage({ id: 'XUNF35', defaultMessage: 'Closed' })}
    />
  );
}
