import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import emptyPlaceholder from '@/assets/images/emptyPlaceholder.png';
import { NimboImage } from '../images/NimboImage';
import { bigStyles, CATEGORY_WIDTH_LARGE, swimlaneItemStyle } from '../theme/categoryDimensions';
import { Colors } from '../theme/colors';
import { Typography } from '../theme/typography';

interface CategoryRoundCardProps {
  title?: string;
  imageUri?: string;
  containerStyle?: StyleProp<ViewStyle>;
  isSwimlaneItem?: boolean;
  isLastItem?: boolean;
  /** An empty tile that fills up the last row of a grid. */
  isFiller?: boolean;
}

/** The tile of a category. */
export function CategoryRoundCard({
  title,
  imageUri,
  containerStyle,
  isSwimlaneItem = false,
  isLastItem = false,
  isFiller = false,
}: CategoryRoundCardProps) {
  const tile = isSwimlaneItem ? swimlaneItemStyle : bigStyles;
  return (
    <View
      testID="category-round-card"
      style={[tile.container, containerStyle, isLastItem && tile.lastItem]}
    >
      {!isFiller && (
        <NimboImage
          source={imageUri ? { uri: imageUri } : emptyPlaceholder}
          style={[tile.image, { backgroundColor: Colors.accentSecondary100 }]}
        />
      )}
      <Text numberOfLines={2} style={[styles.text, tile.title, styles.title]}>
        {title}
      </Text>
    </View>
  );
}

/** In the browser the ellipsis of a centred line overflows its box and would be clipped. */
const ELLIPSIS_PADDING = 6;
const TITLE_WIDTH = CATEGORY_WIDTH_LARGE + 2 * ELLIPSIS_PADDING;

const styles = StyleSheet.create({
  text: { ...Typography.titleSmall2, color: Colors.supportSecondary700 },
  title: {
    width: TITLE_WIDTH,
    maxWidth: TITLE_WIDTH,
    marginHorizontal: -ELLIPSIS_PADDING,
    paddingHorizontal: ELLIPSIS_PADDING,
  },
});
