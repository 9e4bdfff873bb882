import { defineMessages } from 'react-intl';
import { vp } from '@/ui/theme';

const CHARACTER_WIDTH = 7;

export const limitMessages = defineMessages({
  product: { defaultMessage: 'Max Quantity' },
  bundle: { defaultMessage: 'Maximum promotion limit' },
});

/** The props of a `Tooltip` that tells why a stepper refused a tap on plus; none without a text. */
export const limitTooltip = (text = '') => ({
  tooltipText: text,
  width: vp(CHARACTER_WIDTH * text.length),
});
