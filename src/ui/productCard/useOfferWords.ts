import { useText } from '@/i18n/useText';
import { saidAs } from '@/platform/device/saidAs';

/** Gives the props of what shows a price beside the former one, so that they are not said as two. */
export function useOfferWords() {
  const t = useText();
  return (price?: string, formerPrice?: string) =>
    price && formerPrice
      ? saidAs(t('Was {formerPrice}, now {price}', { formerPrice, price }))
      : undefined;
}
