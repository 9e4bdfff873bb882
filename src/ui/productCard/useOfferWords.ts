import { useText } from '@/i18n/useText';
import { saidAs } from '@/platform/device/saidAs';

/** Gives the props of what shows a price beside the former one, so that they are not said as two. */
export function useOfferWords() {
  const t = useText();
  return (price?: string, formerPrice?: string, count?: number) => {
    if (!price || !formerPrice) return undefined;
    const offer = t('Was {formerPrice}, now {price}', { formerPrice, price });
    // Not beside the price: "por 2x R$ 9,49" would be two instalments.
    return saidAs(count ? `${count}x ${offer}` : offer);
  };
}
