import { useRoute } from '@react-navigation/native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import type { CartAddition, CartItemLocation } from '@/cart/cartRecords';
import { selectCartSKUQuantities, selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { unitsAddedMessage } from '@/cart/unitsAddedMessage';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';
import { getPurchaseLimit } from '@/screens/product/card/productStock';
import { getState } from '@/state/access';
import { GeneralButton, trigger } from '@/ui';
import { useCampaignTrackerArgs } from '../contentProps';

interface Offer {
  product: CampaignProduct;
  /** What the stock and the per-order maximum leave beside the cart; may be negative. */
  addableUnits: number;
  location: CartItemLocation;
}

export type AddAllHandler = (offers: Offer[], meta: CartAddition['meta']) => void;

interface AddAllButtonProps {
  products: readonly CampaignProduct[];
  onAddAll: AddAllHandler;
}

/** The floating "Add All to Cart". It tracks and ticks even when nothing can be added. */
export function AddAllButton({ products, onAddAll }: AddAllButtonProps) {
  const t = useText();
  const { name: sourceScreen } = useRoute();
  const campaignTrackerArgs = useCampaignTrackerArgs();

  const addAll = () => {
    AnalyticsService.trackBasketAddedToCart(campaignTrackerArgs);
    trigger();
    const unitsInCart = selectCartSKUQuantities(getState(), products);
    const offers = products.map((product) => ({
      product,
      addableUnits: getPurchaseLimit(product, unitsInCart[product.sku] ?? 0).remaining ?? 0,
      location: { sourceScreen, ...product.locationAttributes },
    }));
    onAddAll(offers, { campaignTrackerArgs });
    const count = selectCartTotalQuantityWithGifts(getState());
    announce(t(unitsAddedMessage, { count }));
  };

  return <GeneralButton label={t('Add All to Cart')} activeOpacity={0.8} onPress={addAll} />;
}
