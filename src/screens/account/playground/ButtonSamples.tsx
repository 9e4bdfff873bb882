import { StyleSheet, View } from 'react-native';
import {
  BackButton,
  Button,
  CartButton,
  CategoriesButton,
  ClearInputButton,
  CloseButton,
  NoveltyBadge,
} from '@/ui';
import { Colors } from '@/ui/theme/colors';
import { Styles } from '@/ui/theme/styles';
import { vp } from '@/ui/theme/vp';
import { Sample, SampleRow } from './Sample';

const ignore = () => undefined;

export function ButtonSamples() {
  return (
    <Sample title="Buttons">
      <SampleRow>
        <Button label="Add" onPress={ignore} />
        <Button label="Sold out" disabled />
        <Button
          label="Not now"
          backgroundColor={Colors.supportPrimary100}
          labelStyle={styles.quietLabel}
          onPress={ignore}
        />
      </SampleRow>
      <SampleRow>
        <BackButton onPress={ignore} />
        <CloseButton onPress={ignore} />
        <CategoriesButton onPress={ignore} />
        <ClearInputButton onPress={ignore} />
        <ClearInputButton isLoading />
        <NoveltyBadge />
      </SampleRow>
      <View style={styles.tabBar}>
        {[0, 3, 120].map((quantity) => (
          <CartButton key={quantity} quantity={quantity} onPress={ignore} />
        ))}
      </View>
    </Sample>
  );
}

const styles = StyleSheet.create({
  quietLabel: { color: Colors.accentSecondary300 },
  tabBar: {
    ...Styles.row,
    justifyContent: 'space-around',
    borderRadius: 16,
    paddingVertical: vp(8),
    backgroundColor: Colors.supportPrimary500,
  },
});
