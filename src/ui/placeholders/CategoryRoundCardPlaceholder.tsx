import { View } from 'react-native';
import { bigStyles, CATEGORY_WIDTH_LARGE } from '../theme/categoryDimensions';
import { getPlaceholderRectStyle } from './placeholderRectStyle';

/** The skeleton of a category tile. */
export function CategoryRoundCardPlaceholder() {
  const fill = getPlaceholderRectStyle();
  return (
    <View style={bigStyles.container}>
      <View style={[fill, bigStyles.image]} />
      <View style={[fill, { width: CATEGORY_WIDTH_LARGE }, bigStyles.titlePlaceholder]} />
    </View>
  );
}
