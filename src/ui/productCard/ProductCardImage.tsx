import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { NimboImage } from '../images/NimboImage';
import { Colors, vp } from '../theme';

export interface ProductCardImageProps {
  id?: string;
  /** A remote address, or the number of a bundled image. */
  productImageUrl?: string | number | null;
  imgStyle?: StyleProp<ViewStyle>;
  /** Laid over the image. */
  children?: ReactNode;
}

export function ProductCardImage({
  id,
  productImageUrl: url,
  imgStyle,
  children,
}: ProductCardImageProps) {
  const source = typeof url === 'string' ? { uri: url } : url;
  return (
    <View id={id} style={[styles.box, imgStyle]}>
      <NimboImage
        testID="product-image"
        source={(url && source) || undefined}
        // A recycled list cell must not show the previous product's image while this one loads.
        recyclingKey={String(url)}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    borderTopLeftRadius: vp(18),
    borderTopRightRadius: vp(18),
    backgroundColor: Colors.backgroundPrimary1004,
  },
});
