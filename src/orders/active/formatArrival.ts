import type { IntlShape } from 'react-intl';

/** Hour and minute; empty when unknown. */
export const formatArrival = (intl: IntlShape, time?: string | null): string =>
  time ? intl.formatTime(time, { hour: 'numeric', minute: '2-digit' }) : '';
