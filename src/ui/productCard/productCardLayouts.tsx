import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Styles, vp } from '../theme';
import { ProductCard, type ProductCardProps } from './ProductCard';
import { ProductCardPriceBlockLabel } from './ProductCardPriceBlockLabel';
import {
  BUNDLE_SIZE,
  HORIZONTAL_SIZE,
  HORIZONTAL_SIZE_SMALL,
  LAYOUTS,
  SMALL_SIZE,
} from './productCardSizes';

/** `children` is the stepper. */
export interface ProductCardLayoutProps extends Omit<ProductCardProps, 'priceBlock'> {
  price?: string;
  priceFormatter?: (price: string) => string;
}

function formatPrice({ price, priceFormatter }: ProductCardLayoutProps): string | undefined {
  return price !== undefined && priceFormatter ? priceFormatter(price) : price;
}

/** The card of lanes and grids. Its stepper is outside the pressable area. */
export const VerticalProductCard = memo(function VerticalProductCard({
  price,
  priceFormatter,
  ...card
}: ProductCardLayoutProps) {
  return (
    <ProductCard
      {...card}
      style={[card.style, SMALL_SIZE]}
      imgStyle={[styles.verticalImage, card.imgStyle]}
      isRemoveButtonHidden
      showFreeTag={false}
      priceBlock={
        <ProductCardPriceBlockLabel
          price={formatPrice({ price, priceFormatter })}
          compareAtPrices={card.compareAtPrices}
          comparePricesStyle={styles.verticalPrice}
        />
      }
    />
  );
});

/** The card of lists. Its stepper is inside the pressable area, beside the price. */
export const HorizontalProductCard = memo(function HorizontalProductCard({
  price,
  priceFormatter,
  children,
  ...card
}: ProductCardLayoutProps) {
  const { compareAtPrices = [], count } = card;
  const isSingleLine = compareAtPrices.length === 0;
  const hasButtonsInside = Boolean(children) || !card.isRemoveButtonHidden;
  const priceId = useId();
  return (
    <ProductCard
      {...card}
      style={[HORIZONTAL_SIZE, card.style]}
      touchableStyle={[styles.imageAtLeft, card.touchableStyle]}
      imgStyle={[styles.horizontalImage, card.imgStyle]}
      hasButtonsInside={hasButtonsInside}
      priceId={priceId}
      priceBlock={
        <View style={[Styles.flex1, Styles.justifyEnd]}>
          <View style={[styles.priceRow, isSingleLine && Boolean(count) && Styles.alignCenter]}>
            <ProductCardPriceBlockLabel
              id={priceId}
              price={formatPrice({ price, priceFormatter })}
              compareAtPrices={compareAtPrices}
              count={count}
              accessible={hasButtonsInside}
              comparePricesStyle={[styles.horizontalPrice, isSingleLine && styles.singleLinePrice]}
            >
              <View style={styles.stepperBox}>{children}</View>
            </ProductCardPriceBlockLabel>
          </View>
        </View>
      }
    />
  );
});

export const HorizontalProductCardBundle = memo(function HorizontalProductCardBundle(
  props: ProductCardLayoutProps,
) {
  return <HorizontalProductCard {...props} style={[BUNDLE_SIZE, props.style]} />;
});

export const HorizontalProductCardSmall = memo(function HorizontalProductCardSmall(
  props: ProductCardLayoutProps,
) {
  return (
    <HorizontalProductCard
      {...props}
      style={[HORIZONTAL_SIZE_SMALL, props.style]}
      imgStyle={[styles.smallImage, props.imgStyle]}
    />
  );
});

export const PRODUCT_CARD_COMPONENT_MAP = {
  [LAYOUTS.SMALL]: VerticalProductCard,
  [LAYOUTS.HORIZONTAL]: HorizontalProductCard,
  [LAYOUTS.BUNDLE]: HorizontalProductCardBundle,
};

const FRAME_BORDERS = 2;

const styles = StyleSheet.create({
  verticalImage: { width: SMALL_SIZE.width - FRAME_BORDERS, height: SMALL_SIZE.width },
  verticalPrice: { marginBottom: vp(6) },
  imageAtLeft: { flexDirection: 'row-reverse' },
  horizontalImage: {
    width: HORIZONTAL_SIZE.height,
    height: HORIZONTAL_SIZE.height,
    borderBottomLeftRadius: vp(20),
    borderTopRightRadius: 0,
  },
  smallImage: { width: HORIZONTAL_SIZE_SMALL.height, height: HORIZONTAL_SIZE_SMALL.height },
  priceRow: { flexDirection: 'row', justifyContent: 'space-between' },
  horizontalPrice: { marginBottom: vp(4) },
  singleLinePrice: { marginTop: vp(9) },
  // The stepper has its own side margins, which replace the padding of the info area.
  stepperBox: { width: vp(104), marginRight: -vp(10) },
});
