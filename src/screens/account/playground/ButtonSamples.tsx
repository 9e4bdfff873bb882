/*
 * Lays out the design system's buttons in their usual variants: plain, recoloured, disabled,
 * loading, icon-only and the cart button with several quantities. Nothing here holds state, and
 * presses have no effect, so the group looks the same at any time.
 */
import { StyleSheet, View } from 'react-native';
import {
  BackButton,
  Button,
  CartButton,
  CategoriesButton,
  ClearInputButton,
  CloseButton,
  LoadingButtonAnimation,
  NoveltyBadge,
} from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

/**
 * One shared handler that does nothing, for buttons that should look enabled.
 */
const ignore = () => undefined;

/**
 * The last row draws the cart button for 0, 3 and 120. For 0 the test yields false, which a style
 * array ignores, so the lighter background stays; 3 and 120 add the darker one.
 */
export function ButtonSamples() {
  return (
    <Sample title="Buttons">
      <SampleRow>
        <Button label="Add" onPress={ignore} />
        <Button
          label="Not now"
          backgroundColor={Colors.supportPrimary100}
          labelStyle={styles.quietLabel}
          onPress={ignore}
        />
        <Button label="Sold out" disabled labelStyle={styles.disabledLabel} />
      </SampleRow>
      <Button disabled accessibilityLabel="Loading">
        <View style={[Styles.centerContent, styles.loader]}>
          <LoadingButtonAnimation />
        </View>
      </Button>
      <SampleRow>
        <BackButton onPress={ignore} />
        <CloseButton onPress={ignore} />
        <CategoriesButton onPress={ignore} />
        <ClearInputButton onPress={ignore} />
        <ClearInputButton isLoading />
        <NoveltyBadge />
      </SampleRow>
      <SampleRow>
        {[0, 3, 120].map((quantity) => (
          <View key={quantity} style={[styles.cart, quantity > 0 && styles.filledCart]}>
            <CartButton quantity={quantity} onPress={ignore} />
          </View>
        ))}
      </SampleRow>
    </Sample>
  );
}

const styles = StyleSheet.create({
  quietLabel: { color: Colors.accentSecondary300 },
  disabledLabel: { color: Colors.supportSecondary700 },
  // The animation is taller than the label that it replaces.
  loader: { height: 24 },
  // As in the tab bar.
  cart: { borderRadius: 16, backgroundColor: Colors.accentSecondary300 },
  filledCart: { backgroundColor: Colors.accentSecondary600 },
});
