import { View } from 'react-native';
import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import { selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts } from '@/cart/bundles/addableBundles';
import {
  selectActivatedBundleQuantityBySku,
  selectActivatedBundles,
  selectBundleIdBySku,
  selectBundleRequirements,
  selectBundleTypeBySku,
  selectSecondaryProductBundleRequirements,
} from '@/cart/bundles/bundleSelectors';
import type { CartDisplayItem } from '@/cart/cartDisplayItems';
import { makeSelectCartSkuQuantityWithoutSecondaryProducts } from '@/cart/cartSelectors';
import { bulkRemoveFromCart } from '@/cart/cartSlice';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';
import { LocalizedProductCardContainer, type ProductPressHandler } from '@/screens/product';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { LAYOUTS } from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { DealBox } from './DealBox';

/** The product's bundle, while it is inactive and the stock allows it. */
function selectOfferedBundleId(state: RootState, sku: string): string | undefined {
  const bundleId = selectBundleIdBySku(state, sku);
  if (!bundleId || selectActivatedBundleQuantityBySku(state, sku)) return undefined;
  const addable = selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts(state, bundleId);
  return addable > 0 ? bundleId : undefined;
}

/** Removes the units that the line shows; those in a bundle's box stay. */
const removeLine =
  (sku: string, bundleId: string, quantityAffectedByDiscount: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const units = makeSelectCartSkuQuantityWithoutSecondaryProducts(sku)(state);
    dispatch(
      bulkRemoveFromCart({
        bulkItems: { [sku]: { quantity: units + quantityAffectedByDiscount } },
        bundleId,
        bundleRequirements: selectBundleRequirements(state),
        secondaryProductBundleRequirements: selectSecondaryProductBundleRequirements(state),
        activatedBundles: selectActivatedBundles(state),
      }),
    );
  };

interface CartProductItemProps {
  item: CartDisplayItem;
  onPress: ProductPressHandler;
}

/** The units of a product that no bundle uses, highlighted when a deal is within reach. */
export function CartProductItem({ item, onPress }: CartProductItemProps) {
  const { sku, bundleId, quantityAffectedByDiscount = 0 } = item;
  const t = useText();
  const dispatch = useAppDispatch();
  const offeredBundleId = useAppSelector((state) => selectOfferedBundleId(state, sku));
  const bundleType = useAppSelector((state) => selectBundleTypeBySku(state, sku));

  const card = (
    <LocalizedProductCardContainer
      layout={offeredBundleId ? LAYOUTS.BUNDLE : LAYOUTS.HORIZONTAL}
      productData={item}
      locationAttributes={item.locationAttributes}
      hideBundleIndicationLabel
      cartQuantityModifier={(quantity) => quantity + quantityAffectedByDiscount}
      onPress={onPress}
      onRemoveButtonPress={() => {
        dispatch(removeLine(sku, bundleId, quantityAffectedByDiscount));
        announce(t('{name} removed from your cart', { name: item.name }));
      }}
    />
  );
  if (!offeredBundleId) return <View style={Styles.alignCenter}>{card}</View>;
  return (
    <DealBox
      bundleId={offeredBundleId}
      isProgressive={bundleType === BUNDLE_TITLE_TEMPLATE_6}
      backgroundColor={Colors.highlightPrimary50}
    >
      {card}
    </DealBox>
  );
}
