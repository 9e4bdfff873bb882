import { currentIntl } from '@/i18n/currentIntl';

/** Hour and minute; empty when unknown. */
export const formatArrival = (time?: string | null): string =>
  time ? currentIntl.formatTime(time, { hour: 'numeric', minute: '2-digit' }) : '';
