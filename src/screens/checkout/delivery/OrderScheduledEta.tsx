import { useIntl } from 'react-intl';
import { EtaPill } from './EtaPill';
import { type SlotTimes, getFormattedScheduledEtaTitle } from './getFormattedScheduledEtaTitle';

interface OrderScheduledEtaProps extends SlotTimes {
  isPlusEnabled?: boolean;
}

/** The slot of a placed order, as a pill. */
export function OrderScheduledEta({ beginSlot, endSlot, isPlusEnabled }: OrderScheduledEtaProps) {
  const intl = useIntl();
  return (
    <EtaPill icon="clock" isPlus={isPlusEnabled}>
      {getFormattedScheduledEtaTitle({ beginSlot, endSlot, intl })}
    </EtaPill>
  );
}
