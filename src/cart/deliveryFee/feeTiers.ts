/** A hub lowers its delivery fee each time the subtotal passes a minimum order value (MOV). */
interface MovIntervals {
  /** The thresholds, ascending. */
  parsedMovIntervals: number[];
  /** The fee from each threshold on, descending. */
  parsedAboveMovIntervals: number[];
  /** The fee of each tier; tier 0 lies below the first threshold. */
  totalIntervalArray: number[];
  /** The tier that the subtotal has reached. */
  currentFeeReductionIndex: number;
}

/** Sums of prices carry binary noise: 1.41 + 32.12 + 16.47 is just below 50. */
const roundToCents = (amount: number) => Math.round(amount * 100) / 100;

export const hasReached = (threshold: number, subtotal: number): boolean =>
  threshold <= roundToCents(subtotal);

const parseNumbers = (text?: string | null) =>
  (text ?? '')
    .split(',')
    .map((piece) => Number.parseFloat(piece))
    .filter(Number.isFinite);

export const parseMovDeliveryIntervals = (text?: string | null): number[] =>
  parseNumbers(text).sort((a, b) => a - b);

export const parseAboveMovDeliveryIntervals = (text?: string | null): number[] =>
  parseNumbers(text).sort((a, b) => b - a);

/** The amount that is missing to the next threshold; 0 when none is left. */
export function getMovDeliveryDifference(thresholds: readonly number[], subtotal: number): number {
  const next = thresholds.find((threshold) => !hasReached(threshold, subtotal));
  return next === undefined ? 0 : roundToCents(next - roundToCents(subtotal));
}

/** Thresholds without a fee and fees without a threshold are dropped. */
export function getMovIntervals(
  defaultFee: number,
  thresholdsText: string | undefined,
  feesText: string | undefined,
  subtotal: number,
): MovIntervals {
  const allThresholds = parseMovDeliveryIntervals(thresholdsText);
  const fees = parseAboveMovDeliveryIntervals(feesText).slice(0, allThresholds.length);
  const thresholds = allThresholds.slice(0, fees.length);
  return {
    parsedMovIntervals: thresholds,
    parsedAboveMovIntervals: fees,
    totalIntervalArray: [defaultFee, ...fees],
    currentFeeReductionIndex: thresholds.filter((limit) => hasReached(limit, subtotal)).length,
  };
}

/** The fill of a tier's bar, from 0 to 1. The current bar starts at the threshold last passed. */
export function getProgressionByIndex(
  index: number,
  reachedIndex: number,
  thresholds: readonly number[],
  subtotal: number,
): number {
  if (index !== reachedIndex) return index < reachedIndex ? 1 : 0;
  const upper = thresholds[index];
  if (upper === undefined || hasReached(upper, subtotal)) return 1;
  const lower = thresholds[index - 1] ?? 0;
  return Math.max(0, (roundToCents(subtotal) - lower) / (upper - lower));
}
