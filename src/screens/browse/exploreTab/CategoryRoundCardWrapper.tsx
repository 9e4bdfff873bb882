import { View } from 'react-native';
import { CategoryRoundCard, Touchable, generateTestID } from '@/ui';
import { type GridEntry, isFiller } from './addFillers';

interface CategoryRoundCardWrapperProps {
  categoryData: GridEntry;
  onPress: (categoryId: string, title: string) => void;
  testID: string;
}

export function CategoryRoundCardWrapper({
  categoryData,
  onPress,
  testID,
}: CategoryRoundCardWrapperProps) {
  const { id, title = '', imageUrl = '' } = categoryData;
  if (isFiller(categoryData)) {
    return (
      <View {...generateTestID(testID)}>
        <CategoryRoundCard isFiller title="" />
      </View>
    );
  }
  return (
    <Touchable testID={testID} onPress={() => onPress(id, title)}>
      <CategoryRoundCard title={title} imageUri={imageUrl} />
    </Touchable>
  );
}
