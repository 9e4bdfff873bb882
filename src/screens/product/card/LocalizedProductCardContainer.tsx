import { useRoute } from '@react-navigation/native';
import { memo } from 'react';
import { shallowEqual } from 'react-redux';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts } from '@/cart/bundles/addableBundles';
import { makeSelectProductBundleData } from '@/cart/bundles/bundleSelectors';
import type { CartItemLocation } from '@/cart/cartRecords';
import { selectCartSkuQuantity } from '@/cart/cartSelectors';
import { selectIsProductUnavailable } from '@/catalog/inventorySelectors';
import { localizer } from '@/i18n/currency';
import { useAppSelector } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { LAYOUTS, PRODUCT_CARD_COMPONENT_MAP, type ProductCardLayoutProps } from '@/ui';
import AddToCartButtonContainer, { type CartAttribution } from './AddToCartButtonContainer';
import { getDiscountText } from './discountText';
import { getPurchaseLimit, isSoldOut, useIsSoonToExpire } from './productStock';
import { useLocalizedProductCardContainerMessages } from './useLocalizedProductCardContainerMessages';

export type CardLayout = keyof typeof PRODUCT_CARD_COMPONENT_MAP;

export type ProductPressHandler = (
  product: CardProduct,
  locationAttributes: CartItemLocation,
  searchQueryId?: string,
  searchResultPosition?: number,
) => void;

/** A prop of the card that is given here replaces the computed one. */
export interface LocalizedProductCardContainerProps
  extends CartAttribution, Omit<ProductCardLayoutProps, 'onPress'> {
  productData: CardProduct;
  layout?: CardLayout;
  locationAttributes?: CartItemLocation;
  onPress?: ProductPressHandler;
  onAddToCart?: (product: CardProduct, locationAttributes: CartItemLocation) => void;
  hideBundleIndicationLabel?: boolean;
  hideDiscountTag?: boolean;
  /** Renders `children` in place of the stepper. */
  preventQuantityAdjustment?: boolean;
  cartQuantityModifier?: (quantity: number) => number;
}

type Props = LocalizedProductCardContainerProps;

const selectProductBundleData = makeSelectProductBundleData();

/** One subscription for all that a card reads; compare results with `shallowEqual`. */
function selectCardState(state: RootState, sku: string) {
  const bundle = selectProductBundleData(state, sku);
  const bundleId = bundle.bundleRequirement?.bundleId;
  return {
    bundle,
    addable: selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts(state, bundleId),
    cartUnits: selectCartSkuQuantity(state, sku),
    isUnavailable: selectIsProductUnavailable(state, sku),
    currencyCode: selectHubCurrencyCode(state),
  };
}

/** A product's card, bound to cart, bundles and stock. The caller opens and tracks a press. */
function LocalizedProductCardContainer({
  productData: product,
  layout = LAYOUTS.SMALL,
  locationAttributes,
  onPress,
  onAddToCart,
  searchQueryId,
  searchResultPosition,
  containerType,
  campaignId,
  campaignType,
  count,
  disabled,
  hideBundleIndicationLabel,
  hideDiscountTag,
  preventQuantityAdjustment,
  cartQuantityModifier,
  children,
  ...cardProps
}: Props) {
  const { sku, amount, compareAtPrice } = product;
  const { name: routeName } = useRoute();
  const { bundle, addable, cartUnits, isUnavailable, currencyCode } = useAppSelector(
    (state) => selectCardState(state, sku),
    shallowEqual,
  );
  const { bundleRequirement, bundleType, quantityFromBundleRewards: giftUnits } = bundle;
  const messages = useLocalizedProductCardContainerMessages(
    sku,
    bundleType,
    bundleRequirement,
    amount * (1 - bundle.bundleDiscount / 100),
  );

  const isOutOfStock = cartUnits === 0 && isSoldOut(product, giftUnits);
  const isSoonToExpire = useIsSoonToExpire(product, isOutOfStock);
  const { isMax, remaining } = getPurchaseLimit(product, cartUnits + giftUnits);
  const isOfferShown = !hideBundleIndicationLabel && addable !== 0;
  const isBundleActive = !hideBundleIndicationLabel && Boolean(bundle.bundleActivationCount);
  const hasBundleTag = (isOfferShown || isBundleActive) && !isUnavailable;
  // A copy: the caller's record may be the store's own.
  const location = {
    ...locationAttributes,
    sourceScreen: locationAttributes?.sourceScreen || routeName,
  };

  const Card = PRODUCT_CARD_COMPONENT_MAP[layout];
  return (
    <Card
      productName={product.name}
      productImageUrl={product.imageUrl}
      size={product.size}
      price={localizer(currencyCode, amount)}
      compareAtPrices={compareAtPrice ? [localizer(currencyCode, compareAtPrice)] : []}
      count={count ?? product.count}
      discountTag={isOfferShown || hideDiscountTag ? undefined : getDiscountText(product)}
      discountTagCanceled={isOutOfStock}
      isOutOfStock={isOutOfStock}
      outOfStockLabel={messages.outOfStockLabel}
      isSoonToExpire={isSoonToExpire}
      soonToExpireLabel={messages.soonToExpireLabel}
      isUnavailable={isUnavailable}
      unavailableLabel={messages.unavailableLabel}
      bundleId={bundleRequirement?.bundleId}
      bundleType={bundleType}
      bundleIndicationLabel={hasBundleTag ? messages.bundleIndicationLabel : undefined}
      freeTagLabel={messages.freeTagLabel}
      {...cardProps}
      disabled={disabled || isUnavailable}
      onPress={() => onPress?.(product, location, searchQueryId, searchResultPosition)}
      productAttributes={product.tags}
      loyaltyMultiplier={product.loyaltyMultiplier}
    >
      {preventQuantityAdjustment ? (
        children
      ) : (
        <AddToCartButtonContainer
          productSku={sku}
          productName={product.name}
          locationAttributes={location}
          disabled={isOutOfStock || !remaining || disabled}
          maxQuantity={remaining}
          isMax={isMax && !isOutOfStock}
          tooltipText={
            isOfferShown && addable > 0
              ? messages.bundleMaxQuantityLabel
              : messages.maxQuantityLabel
          }
          useTrashIcon={routeName === 'CartScreen'}
          cartQuantityModifier={cartQuantityModifier}
          onAddToCart={() => onAddToCart?.(product, location)}
          containerType={containerType}
          campaignId={campaignId}
          campaignType={campaignType}
          searchQueryId={searchQueryId}
          searchResultPosition={searchResultPosition}
        />
      )}
    </Card>
  );
}

export default memo(LocalizedProductCardContainer);
