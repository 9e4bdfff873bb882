import { clamp } from 'es-toolkit/math/clamp';
import { memo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useStableCallback } from '@/lib/useStableCallback';
import { IS_ANDROID } from '@/platform/constants';
import { Colors, Styles, WINDOW_HEIGHT, WINDOW_WIDTH, vp } from '@/ui/theme';
import { PinchableImage } from './PinchableImage';

/** Lower on a short phone, where the cart button would otherwise cover the quantity's. */
export const PAGE_HEIGHT = clamp(WINDOW_HEIGHT - vp(430), vp(180), vp(300));
const ONE_EMPTY_PAGE = [''];
const PAGE_VIEWABILITY = { itemVisiblePercentThreshold: 60 };

interface PdpCarouselProps {
  /** The addresses of the images. */
  data?: readonly string[];
  /** The catalogue's image, shown on the first page until `data` has arrived and loaded. */
  defaultImageUri?: string;
  isOutOfStock?: boolean;
}

/** A product's images, one a page. */
export const PdpCarousel = memo(function PdpCarousel({
  data = ONE_EMPTY_PAGE,
  defaultImageUri,
  isOutOfStock = false,
}: PdpCarouselProps) {
  const t = useText();
  const [activeIndex, setActiveIndex] = useState(0);
  const label = t('Picture {number} of {total}', { number: activeIndex + 1, total: data.length });
  const followPage = useStableCallback(
    ({ viewableItems: [first] }: { viewableItems: { index?: number | null }[] }) => {
      if (first) setActiveIndex(first.index ?? 0);
    },
  );
  return (
    <View style={Styles.flex1}>
      <FlatList
        horizontal
        // Lets the arrow keys turn the pages.
        {...(data.length > 1 && { focusable: true, role: 'group', 'aria-label': label })}
        data={data}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <PinchableImage
            imageUri={item}
            defaultImageUri={defaultImageUri}
            height={PAGE_HEIGHT}
            isOutOfStock={isOutOfStock}
            showDefault={index === 0}
          />
        )}
        getItemLayout={(_, index) => ({
          length: WINDOW_WIDTH,
          offset: WINDOW_WIDTH * index,
          index,
        })}
        snapToInterval={WINDOW_WIDTH}
        snapToAlignment="start"
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        renderToHardwareTextureAndroid={IS_ANDROID}
        contentContainerStyle={Styles.alignCenter}
        viewabilityConfig={PAGE_VIEWABILITY}
        onViewableItemsChanged={followPage}
      />
      {data.length > 1 && (
        <View accessible role="img" aria-label={label} style={styles.dots}>
          {data.map((_, index) => (
            <View key={index} style={[styles.dot, index === activeIndex && styles.activeDot]} />
          ))}
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: vp(3),
    alignSelf: 'center',
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  dot: {
    width: vp(6),
    height: vp(6),
    margin: vp(6),
    borderRadius: vp(3),
    opacity: 0.6,
    backgroundColor: Colors.accentPrimary500,
  },
  activeDot: { width: vp(20), opacity: 1 },
});
