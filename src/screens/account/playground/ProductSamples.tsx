import { StyleSheet, View } from 'react-native';
import picture from '@/assets/images/emptyOrderProductPlaceholder.png';
import {
  HorizontalProductCard,
  HorizontalProductCardBundle,
  HorizontalProductCardSmall,
  ProductAttributes,
  type ProductCardLayoutProps,
  ProductImageOverlay,
  SMALL_SIZE,
  StepperInput,
  Swimlane,
  trigger,
  VerticalProductCard,
} from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { Sample } from './Sample';

const ignore = () => undefined;
const GAP = vp(8);

const NAME = 'Greek yoghurt with honey and walnuts';

const product: ProductCardLayoutProps = {
  productName: NAME,
  size: '400 g',
  price: 'R$ 12,90',
  productImageUrl: picture,
  onPress: ignore,
  maxQuantityLabel: 'Max. quantity',
  soonToExpireLabel: 'Soon to expire',
  outOfStockLabel: 'Back soon',
  unavailableLabel: 'Unavailable',
};
const discounted = { discountTag: '-20%', compareAtPrices: ['R$ 15,90'] };
const cold = { productAttributes: ['Refrigerated'] };
const bundle = { bundleId: 'sample', bundleIndicationLabel: 'Buy more and save more' };

const TAGGED: ProductCardLayoutProps[] = [
  { ...discounted, loyaltyMultiplier: 4 },
  { ...cold, ...bundle, tag: 'Ad', loyaltyMultiplier: 6 },
  { ...cold, ...discounted, isSoonToExpire: true },
  { isMaxQuantitySold: true, tag: 'Ad' },
  { ...cold, ...discounted, isMaxQuantitySold: true, isSoonToExpire: true, tag: 'Ad' },
  { isOutOfStock: true },
  { isUnavailable: true, disabled: true },
];

export function ProductSamples() {
  return (
    <Sample title="Products">
      <View style={styles.fullBleed}>
        <Swimlane
          title="Chilled favourites of your neighbours"
          expandText="See All"
          onExpandPress={ignore}
          data={TAGGED}
          itemWidth={SMALL_SIZE.width + GAP}
          contentContainerStyle={Styles.paddingHorizontal16}
          ItemSeparatorComponent={Gap}
          renderItem={({ item }) => (
            <VerticalProductCard {...product} {...item}>
              <StepperInput
                itemName={NAME}
                initialValue={item.isMaxQuantitySold ? 6 : 0}
                isMax={item.isMaxQuantitySold}
                disabled={item.isOutOfStock || item.isUnavailable}
                onChange={() => trigger()}
              />
            </VerticalProductCard>
          )}
        />
      </View>
      <HorizontalProductCard {...product} {...discounted}>
        <StepperInput itemName={NAME} initialValue={1} useTrashIcon />
      </HorizontalProductCard>
      <HorizontalProductCard {...product} {...cold} isRemoveButtonHidden>
        <StepperInput itemName={NAME} />
      </HorizontalProductCard>
      <HorizontalProductCardBundle
        {...product}
        count={2}
        isRemoveButtonHidden
        showFreeTag
        freeTagLabel="Free"
      />
      <HorizontalProductCardSmall
        {...product}
        productName="Oat milk"
        topRightLabel="3x"
        isRemoveButtonHidden
      />
      <View style={styles.largeImage}>
        <ProductImageOverlay
          {...product}
          {...discounted}
          isLarge
          isMaxQuantitySold
          loyaltyMultiplier={10}
        />
      </View>
      <ProductAttributes isFeaturedTag attributes={['Frozen', 'Refrigerated']} />
      <ProductAttributes attributes={['Vegan', 'Organic', 'Low Carb', 'Kosher']} />
    </Sample>
  );
}

function Gap() {
  return <View style={{ width: GAP }} />;
}

const styles = StyleSheet.create({
  fullBleed: { marginHorizontal: -vp(16) },
  largeImage: { height: vp(110), borderRadius: 16, backgroundColor: Colors.backgroundPrimary1004 },
});
