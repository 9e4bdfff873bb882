import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import emptyPlaceholder from '@/assets/images/emptyPlaceholder.png';
import { generateTestID } from './generateTestID';
import { NimboImage } from './NimboImage';
import { bigStyles, swimlaneItemStyle } from './theme/categoryDimensions';
import { useTheme } from './theme/theme';

interface CategoryRoundCardProps {
  title?: string;
  imageUri?: string;
  containerStyle?: StyleProp<ViewStyle>;
  isSwimlaneItem?: boolean;
  isLastItem?: boolean;
  /** Fills up the last row of a grid: a place without a picture. */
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
  const { colors, styles: themeStyles } = useTheme();
  const tile = isSwimlaneItem ? swimlaneItemStyle : bigStyles;
  return (
    <View
      {...generateTestID('category-round-card')}
      style={[tile.container, containerStyle, isLastItem && tile.lastItem]}
    >
      {!isFiller && (
        <NimboImage
          source={imageUri ? { uri: imageUri } : emptyPlaceholder}
          style={[tile.image, { backgroundColor: colors.accentSecondary100 }]}
        />
      )}
      <Text numberOfLines={2} style={[themeStyles.categoryRoundCardText, tile.title]}>
        {title}
      </Text>
    </View>
  );
}
