import { memo, type ReactNode, useId } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useText } from '@/i18n/useText';
import { namedBy } from '@/platform/device/namedBy';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Colors, Styles, Typography, vp } from '../theme';
import { isProductCold } from './attributeNames';
import { cornerPill, ProductCardFreeTag } from './ProductCardFreeTag';
import { ProductCardImage, type ProductCardImageProps } from './ProductCardImage';
import { ProductCardInfoBlock } from './ProductCardInfoBlock';
import { ProductImageOverlay, type ProductImageOverlayProps } from './ProductImageOverlay';

export interface ProductCardProps
  extends
    Omit<ProductImageOverlayProps, 'isLarge' | 'willShowProductAttributes'>,
    Omit<ProductCardImageProps, 'children'> {
  productName?: string | null;
  size?: string | null;
  /** Fills the rest of the info area. */
  priceBlock?: ReactNode;
  /** The `id` of the price in `priceBlock`. */
  priceId?: string;
  compareAtPrices?: readonly string[];
  count?: number;
  onPress?: () => void;
  disabled?: boolean;
  showFreeTag?: boolean;
  freeTagLabel?: string;
  topRightLabel?: ReactNode;
  isRemoveButtonHidden?: boolean;
  onRemoveButtonPress?: () => void;
  productCardTestIDSuffix?: string;
  /** Set when `priceBlock` has buttons. */
  hasButtonsInside?: boolean;
  /** Rendered inside the frame, after the pressable area. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  touchableStyle?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
  sizeStyle?: StyleProp<TextStyle>;
}

/** The tile that all card layouts share. It gets formatted texts and reports presses. */
export const ProductCard = memo(function ProductCard({
  productName,
  size,
  productImageUrl,
  priceBlock,
  priceId = '',
  compareAtPrices,
  count,
  onPress,
  disabled,
  showFreeTag,
  freeTagLabel,
  topRightLabel,
  isRemoveButtonHidden,
  onRemoveButtonPress,
  productCardTestIDSuffix = '',
  hasButtonsInside = !isRemoveButtonHidden,
  children,
  style,
  touchableStyle,
  imgStyle,
  nameStyle,
  sizeStyle,
  ...overlay
}: ProductCardProps) {
  const { isOutOfStock, isUnavailable, productAttributes } = overlay;
  const isDimmed = disabled || isOutOfStock || isUnavailable;
  const nameId = useId();
  const tagsId = useId();
  return (
    <View style={[styles.frame, isDimmed && styles.dimmed, style]}>
      <Touchable
        // One stop of a phone's screen reader, unless it contains the stepper or the remove button.
        // They stay reachable only if it is a link, not `accessible`, and never marked as disabled.
        role="link"
        accessible={!hasButtonsInside}
        {...(hasButtonsInside && namedBy(nameId, priceId, tagsId))}
        testID={`product-card${productCardTestIDSuffix}`}
        activeOpacity={0.5}
        onPress={disabled ? undefined : onPress}
        // The name comes first for screen readers, and the image first on screen.
        style={[Styles.flex1, Styles.columnReverse, touchableStyle]}
      >
        <View style={styles.info}>
          <ProductCardInfoBlock
            id={nameId}
            name={productName}
            size={size}
            compareAtPricesLen={compareAtPrices?.length}
            count={count}
            productAttributes={productAttributes}
            productCardTestIDSuffix={productCardTestIDSuffix}
            nameStyle={[
              !isRemoveButtonHidden && styles.nameBesideCross,
              showFreeTag && styles.nameBesideFreeTag,
              nameStyle,
            ]}
            sizeStyle={sizeStyle}
            accessible={hasButtonsInside}
          />
          {priceBlock}
          {!isRemoveButtonHidden && (
            <RemoveButton name={productName ?? ''} onPress={onRemoveButtonPress} />
          )}
          {topRightLabel ? (
            <View style={[cornerPill, styles.topRightLabel]}>
              {typeof topRightLabel === 'string' ? (
                <Text style={Typography.label1}>{topRightLabel}</Text>
              ) : (
                topRightLabel
              )}
            </View>
          ) : null}
        </View>
        <ProductCardImage id={tagsId} productImageUrl={productImageUrl} imgStyle={imgStyle}>
          <ProductImageOverlay
            {...overlay}
            willShowProductAttributes={isProductCold(productAttributes, isOutOfStock)}
          />
        </ProductCardImage>
      </Touchable>
      {children}
      {showFreeTag && <ProductCardFreeTag tagLabel={freeTagLabel} />}
    </View>
  );
});

function RemoveButton({ name, onPress }: { name: string; onPress?: () => void }) {
  const t = useText();
  return (
    <Touchable
      accessibilityLabel={t('Remove {name}', { name })}
      testID="product-card-remove-button"
      touchArea={10}
      onPress={() => onPress?.()}
      style={styles.removeButton}
    >
      <Icon name="close-small" size={vp(16)} color={Colors.supportSecondary600} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: vp(20),
    borderColor: Colors.accentSecondary100,
    backgroundColor: Colors.backgroundPrimary50,
  },
  dimmed: { opacity: 0.75 },
  info: { flex: 1, paddingTop: vp(6), paddingHorizontal: vp(10) },
  nameBesideCross: { marginEnd: vp(15) },
  nameBesideFreeTag: { marginEnd: vp(35) },
  removeButton: { position: 'absolute', top: vp(7), right: vp(9) },
  topRightLabel: { backgroundColor: Colors.highlightPrimary200 },
});
