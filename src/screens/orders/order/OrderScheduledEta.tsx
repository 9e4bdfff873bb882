import { useIntl } from 'react-intl';
import { useToday } from '@/platform/device/useToday';
import {
  type SlotTimes,
  getFormattedScheduledEtaTitle,
} from '@/screens/checkout/delivery/getFormattedScheduledEtaTitle';
import { EtaPill } from './EtaPill';

interface OrderScheduledEtaProps extends SlotTimes {
  isPlusEnabled?: boolean;
}

/** The slot of a placed order, as a pill. */
export function OrderScheduledEta({ beginSlot, endSlot, isPlusEnabled }: OrderScheduledEtaProps) {
  const intl = useIntl();
  const today = useToday();
  return (
    <EtaPill icon="clock" isPlus={isPlusEnabled}>
      {getFormattedScheduledEtaTitle({ beginSlot, endSlot, intl, today })}
    </EtaPill>
  );
}
