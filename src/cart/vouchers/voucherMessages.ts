import { validateAndParseJson } from '@/lib/json';
import { DiscountType } from '@/state/schemaEnums.generated';
import type { CartMessage, ServerCart } from '../cartRecords';
import { PromoCodeErrors } from './promoCodeErrors';

export interface CartVoucherError {
  /** The promotion engine's own text. */
  voucherErrorMessage?: string;
  /** Its error code, when it sent no text. */
  voucherErrorType?: string;
  /** The greatest share of the price that discounts may take off. */
  maxCap?: number;
}

/** How the promotion engine explains a refusal. */
export interface PromotionError {
  type?: string;
  title?: string;
  details?: string;
}

export const findOfType = <Entry extends { type?: string | null } | null>(
  entries: readonly Entry[],
  wanted: string,
) => entries.find((entry) => String(entry?.type).toLowerCase() === wanted);

/** What the messages of a server cart say about its voucher. */
export function extractCartVoucherErrorFromCartMessages(
  messages: readonly CartMessage[] | null | undefined,
): CartVoucherError {
  const failure = findOfType(messages ?? [], 'fail');
  const errors = validateAndParseJson(failure?.externalErrorMessages);
  if (!Array.isArray(errors)) return {};
  const maxCap = findMaxCapValueFromErrorMessages(errors);
  const explained = findOfType<PromotionError>(errors, 'error')?.details;
  if (explained) return { voucherErrorMessage: explained, maxCap };
  const coded = findOfType<PromotionError>(errors, 'internal error');
  if (!coded) return { maxCap };
  return { voucherErrorType: coded.title || PromoCodeErrors.UNKNOWN_ERROR, maxCap };
}

export function findMaxCapValueFromErrorMessages(
  errors: readonly PromotionError[],
): number | undefined {
  const cap = findOfType(
    errors.filter((error) => error?.title === 'MaxCap'),
    'misc',
  );
  return Number.parseFloat(cap?.details ?? '') || undefined;
}

/** What the voucher takes off the server's cart. */
export function extractCartDiscount(discounts: ServerCart['discounts'] | undefined): number {
  const voucher = discounts?.find(({ type }) => type === DiscountType.Voucher);
  return voucher?.totalDiscountAmount ?? 0;
}
