import { act } from '@testing-library/react';
import { addToCartAction } from '@/cart/cartActions';
import type { CartScreenParams } from '@/navigation/routes';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { CartScreen } from '@/screens/cart/cart/CartScreen';
import { CartImportOtpValidationScreen } from '@/screens/cart/cartImportOtpValidation/CartImportOtpValidationScreen';
import { CartRecommendedProductsScreen } from '@/screens/cart/cartRecommendedProducts/CartRecommendedProductsScreen';
import { MaxDiscountCapScreen } from '@/screens/cart/maxDiscountCap/MaxDiscountCapScreen';
import type { FeatureFlags } from '@/state/flags/featureFlags';
import { selectHubId } from '@/state/hub/hubSelectors';
import type { AssortmentType } from '@/state/schemaEnums.generated';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { openShop } from './openShop';
import { renderWithApp } from './renderWithApp';

interface CartScreenOptions {
  /** The first name of a seeded customer; a guest when absent. */
  customer?: string;
  /** Units by the start of a product's title. */
  units?: Record<string, number>;
  assortment?: AssortmentType;
  flags?: FeatureFlags;
  params?: CartScreenParams;
  /** Runs before the cart opens. */
  prepare?: (shop: Awaited<ReturnType<typeof openShop>>) => unknown;
}

const on = { isEnabled: true };

/** The cart screen and its sheets, in an open shop in São Paulo. */
export async function openCartScreen(options: CartScreenOptions = {}) {
  const { customer, units = { 'Ketchup Temperê': 2 }, flags, params, prepare } = options;
  const shop = await openShop({ customer, assortment: options.assortment });
  const { store, world } = shop;
  shop.control('set-doors', { doors: 'open' });
  store.dispatch(updateFeatureFlags({ enableT1toCart: on, showWebApp: on, ...flags }));

  const offers = [...(world.offers.get(selectHubId(store.getState()))?.values() ?? [])];
  const skuOf = (title: string) => {
    const offer = offers.find(({ product }) => product.title.startsWith(title));
    if (!offer) throw new Error(`The hub sells no "${title}"`);
    return offer.sku;
  };
  for (const [title, quantity] of Object.entries(units)) {
    store.dispatch(addToCartAction({ sku: skuOf(title), quantity, location: {} }));
  }
  await prepare?.(shop);

  const app = await renderWithApp(<></>, {
    store,
    screens: {
      CartScreen,
      CartImportOtpValidationScreen,
      CartRecommendedProductsScreen,
      MaxDiscountCapScreen,
    },
  });
  await act(async () => navigationRef.navigate('CartScreen', params));
  return { ...shop, ...app, skuOf };
}
