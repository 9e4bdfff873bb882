import type { ReactNode } from 'react';
import { defineMessages } from 'react-intl';
import { Tooltip } from '@/ui';
import { vp } from '@/ui/theme';

const CHARACTER_WIDTH = 7;

export const limitMessages = defineMessages({
  product: { defaultMessage: 'Max Quantity' },
  bundle: { defaultMessage: 'Maximum promotion limit' },
});

interface LimitTooltipProps {
  /** Without a text there is no tooltip. */
  text?: string;
  visible: boolean;
  onClose: () => void;
  /** The stepper. */
  children: ReactNode;
}

/** Tells why a stepper refused a tap on plus. */
export function LimitTooltip({ text = '', ...tooltip }: LimitTooltipProps) {
  return <Tooltip {...tooltip} tooltipText={text} width={vp(CHARACTER_WIDTH * text.length)} />;
}
