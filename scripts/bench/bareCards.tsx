import '@/app';
import { StyleSheet, Text, View } from 'react-native';
import { localizer } from '@/i18n/currency';
import * as cells from '@/screens/browse/category/list/CategoryListCell';
import { getState } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import { NimboImage } from '@/ui';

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
  return (
    <View testID="bare-card" style={styles.card}>
      <NimboImage source={{ uri: item.imageUrl ?? '' }} style={styles.picture} />
      <Text>{item.name}</Text>
      <Text>{item.size}</Text>
      {item.compareAtPrice ? <Text>{money(item.compareAtPrice)}</Text> : null}
      <Text>{money(item.amount)}</Text>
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
