import '@/app';
import { StyleSheet, Text, View } from 'react-native';
import { localizer } from '@/i18n/currency';
import * as cells from '@/screens/browse/category/list/CategoryListCell';
import { getDiscountText } from '@/screens/product/card/discountText';
import { getState } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import { NimboImage, featuredTags } from '@/ui';

// The app, in which `hasBareCards` replaces the cards of the category list by their pictures and
// texts alone. Only the bench builds this.

declare global {
  var hasBareCards: boolean | undefined;
}

const { CategoryListCell } = cells;

function BareCell(props: Parameters<typeof CategoryListCell>[0]) {
  const { item } = props;
  if (!('sku' in item)) return <CategoryListCell {...props} />;
  const money = (amount: number) => localizer(selectHubCurrencyCode(getState()), amount);
  const discount = getDiscountText(item);
  const coldness = item.tags?.find((tag) => featuredTags.includes(tag));
  return (
    <View testID="bare-card" style={styles.card}>
      <NimboImage source={{ uri: item.imageUrl ?? '' }} style={styles.picture} />
      <Text>{item.name}</Text>
      <Text>{item.size}</Text>
      {item.compareAtPrice ? <Text>{money(item.compareAtPrice)}</Text> : null}
      <Text>{money(item.amount)}</Text>
      {discount ? <Text>{discount}</Text> : null}
      {coldness ? <Text>{coldness}</Text> : null}
    </View>
  );
}

// oxlint-disable-next-line no-import-assign -- the bundle reads a module's exports at each use
Object.defineProperty(cells, 'CategoryListCell', {
  get: () => (globalThis.hasBareCards ? BareCell : CategoryListCell),
});

const styles = StyleSheet.create({
  card: { flex: 1 },
  picture: { width: 109, height: 109 },
});
