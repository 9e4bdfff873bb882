import { StyleSheet, Text, View } from 'react-native';
import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import type { CartDisplayItem } from '@/cart/cartDisplayItems';
import { selectProduct } from '@/catalog/inventorySelectors';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import {
  AddBundleToCartStepperContainer,
  BundleHeadingContainer,
  LocalizedProductCardContainer,
  type ProductPressHandler,
  freeMessage,
  stockMessages,
  useBundleSaveMore,
  useIsSoonToExpire,
} from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { HorizontalProductCardBundle, LAYOUTS } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { DealBox } from './DealBox';

interface LineProps {
  item: CartDisplayItem;
  onPress: ProductPressHandler;
}

/** An active bundle with its paid lines and its gifts. */
export function CartBundleBox(props: { lines: CartDisplayItem[]; onPress: ProductPressHandler }) {
  const { lines, onPress } = props;
  const [first] = lines;
  if (!first) return null;
  return (
    <DealBox
      bundleId={first.bundleId}
      isProgressive={first.bundleTitleTemplate === BUNDLE_TITLE_TEMPLATE_6}
      hideTitle
      backgroundColor={Colors.supportPrimary50}
    >
      <BundleHeadingContainer bundleId={first.bundleId} containerStyle={styles.heading} />
      {lines.map((item) =>
        item.amount === 0 ? (
          <CartGiftPreviewContainer key={`${item.sku}_gift`} item={item} onPress={onPress} />
        ) : (
          <CartBundleItem key={item.sku} item={item} onPress={onPress} />
        ),
      )}
    </DealBox>
  );
}

function CartBundleItem({ item, onPress }: LineProps) {
  const isProgressive = item.bundleTitleTemplate === BUNDLE_TITLE_TEMPLATE_6;
  return (
    <LocalizedProductCardContainer
      layout={LAYOUTS.BUNDLE}
      productData={item}
      locationAttributes={item.locationAttributes}
      count={0}
      isRemoveButtonHidden
      hideBundleIndicationLabel
      hideDiscountTag={isProgressive}
      preventQuantityAdjustment
      onPress={onPress}
    >
      {isProgressive ? <TierStepper bundleId={item.bundleId} /> : <CountBadge count={item.count} />}
    </LocalizedProductCardContainer>
  );
}

function TierStepper({ bundleId }: { bundleId: string }) {
  const saveMore = useBundleSaveMore({ bundleId });
  return (
    <AddBundleToCartStepperContainer
      bundleId={bundleId}
      incrementBundle={saveMore.incrementBundle}
      decrementBundle={saveMore.decrementBundle}
      useTrashIcon
      value={saveMore.countOfCartItemsAssignedToBundleForProgDiscount}
    />
  );
}

/** Shows what the gift would cost: its line's own `amount` is 0. */
function CartGiftPreviewContainer({ item, onPress }: LineProps) {
  const t = useText();
  const formatMoney = useCurrencyLocalizer();
  const product = useAppSelector((state) => selectProduct(state, item.sku));
  const isSoonToExpire = useIsSoonToExpire(item, false);
  const open = () => {
    if (product) onPress(product, {});
    else LOG.error(`GiftPreviewContainer missing product so ignoring press. SKU:${item.sku}`);
  };
  return (
    <HorizontalProductCardBundle
      productName={item.name}
      size={item.size}
      productImageUrl={item.imageUrl}
      price={formatMoney(product?.amount) ?? ''}
      compareAtPrices={item.compareAtPrice ? [formatMoney(item.compareAtPrice)] : []}
      isSoonToExpire={isSoonToExpire}
      soonToExpireLabel={t(stockMessages.soonToExpire)}
      isRemoveButtonHidden
      showFreeTag
      freeTagLabel={t(freeMessage)}
      onPress={open}
    >
      <CountBadge count={item.count} />
    </HorizontalProductCardBundle>
  );
}

function CountBadge({ count }: { count?: number }) {
  return (
    <View testID="bundle-item-count" style={styles.badge}>
      <Text style={Typography.body4}>{`x${count}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: vp(6), paddingVertical: vp(2) },
  badge: {
    ...Styles.centerContent,
    alignSelf: 'flex-end',
    marginEnd: vp(10),
    marginBottom: vp(6),
    minWidth: vp(40),
    height: vp(30),
    paddingHorizontal: vp(8),
    borderRadius: vp(15),
    backgroundColor: Colors.supportPrimary100,
  },
});
