/*
 * Stacks all the component samples in one column, in the order in which they are listed here. Each
 * group keeps whatever state it needs, so none depends on another or on its position. Scrolling
 * comes from PlaygroundScreen, which renders this column inside its ScrollView.
 */
import { StyleSheet, View } from 'react-native';
import { vp } from '@/ui/theme';
import { ButtonSamples } from './ButtonSamples';
import { CardSamples } from './CardSamples';
import { ExpandingSamples } from './ExpandingSamples';
import { FieldSamples } from './FieldSamples';
import { NoticeSamples } from './NoticeSamples';
import { OverlaySamples } from './OverlaySamples';
import { PhoneSamples } from './PhoneSamples';
import { ProductSamples } from './ProductSamples';
import { ProgressSamples } from './ProgressSamples';
import { RowSamples } from './RowSamples';
import { SheetSamples } from './SheetSamples';
import { TabSamples } from './TabSamples';
import { TextSamples } from './TextSamples';

export function ComponentsContainer() {
  return (
    <View style={styles.page}>
      <ButtonSamples />
      <FieldSamples />
      <TabSamples />
      <OverlaySamples />
      <SheetSamples />
      <RowSamples />
      <PhoneSamples />
      <NoticeSamples />
      <TextSamples />
      <ProductSamples />
      <ExpandingSamples />
      <ProgressSamples />
      <CardSamples />
    </View>
  );
}

/**
 * The gap is the only space between groups, so a group needs no outer margin of its own.
 */
const styles = StyleSheet.create({
  page: { gap: vp(36), paddingTop: vp(8), paddingBottom: vp(48) },
});
