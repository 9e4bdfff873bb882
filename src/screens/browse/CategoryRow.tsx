import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import emptyPlaceholder from '@/assets/images/emptyPlaceholder.png';
import { CATEGORY_SMALL_IMAGE_RADIUS, Icon, type IconName, NimboImage, Touchable } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

interface CategoryRowProps {
  categoryId: string;
  title: string;
  imageUrl?: string;
  iconName?: IconName;
  numberOfLines?: number;
  /** Set where the row is one choice of several. */
  isChosen?: boolean;
  onPress: (categoryId: string) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/** A category's picture and title: a row of the picker, and the dropdown that opens it. */
export default function CategoryRow({
  categoryId,
  title,
  imageUrl,
  iconName,
  numberOfLines = 1,
  isChosen,
  onPress,
  style,
  textStyle,
  imageStyle,
}: CategoryRowProps) {
  return (
    <Touchable
      role={isChosen === undefined ? 'button' : 'radio'}
      aria-checked={isChosen}
      touchArea={isChosen === undefined ? 7 : undefined}
      onPress={() => !isChosen && onPress(categoryId)}
    >
      <View testID={`category-row-${categoryId}`} style={[styles.row, style]}>
        <NimboImage
          source={imageUrl ? { uri: imageUrl } : emptyPlaceholder}
          style={[styles.image, imageStyle]}
        />
        <Text numberOfLines={numberOfLines} style={[styles.title, textStyle]}>
          {title}
        </Text>
        {iconName && <Icon name={iconName} />}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, gap: vp(8), pointerEvents: 'box-only' },
  image: { width: vp(30), height: vp(30), borderRadius: CATEGORY_SMALL_IMAGE_RADIUS },
  title: { ...Typography.body2, flexShrink: 1 },
});
