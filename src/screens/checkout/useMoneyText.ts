import { useCurrencyLocalizer } from '@/i18n/currency';
import { readAmount } from '@/lib/readAmount';

type OrderAmount = string | number | null | undefined;

/** Formats an order's amounts. One that is missing or no number is empty. */
export function useMoneyText(): (amount: OrderAmount) => string {
  const localize = useCurrencyLocalizer();
  return (amount) => localize(readAmount(amount)) ?? '';
}
