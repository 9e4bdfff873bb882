import { useCurrencyLocalizer } from '@/i18n/currency';

type OrderAmount = string | number | null | undefined;

/** Formats an order's amounts, which are numbers or decimal strings. A missing one is empty. */
export function useMoneyText(): (amount: OrderAmount) => string {
  const localize = useCurrencyLocalizer();
  return (amount) => {
    const value = Number(amount ?? Number.NaN);
    return Number.isNaN(value) ? '' : localize(value);
  };
}
