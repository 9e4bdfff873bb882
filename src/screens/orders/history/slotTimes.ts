import type { IntlShape } from 'react-intl';

const TIME = { hour: '2-digit', minute: '2-digit' } as const;

export const formatSlotTimes = ({ formatTime }: IntlShape, begin: string, end: string) =>
  `${formatTime(begin, TIME)} - ${formatTime(end, TIME)}`;
