import '@/app';
import { useImperativeHandle } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { localizer } from '@/i18n/currency';
import { getDiscountText } from '@/screens/product/card/discountText';
import { getState } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import { NimboImage, featuredTags } from '@/ui';
import * as lists from '@/ui/recyclingList/RecyclingList';
import { ROW_HEIGHT } from './rowHeight.ts';

// The app, in which `hasBareCards` replaces the category list by React Native's own, with bare cards:
// their pictures and texts. That is a measure which does not change with the app's list and cards.
// Only the bench builds this.

declare global {
  var hasBareCards: boolean | undefined;
}

const { RecyclingList } = lists;

type Props = Parameters<typeof RecyclingList<CardProduct & { layout: never }>>[0];

function BareList({ ref, data, numColumns, onLoad, onScroll, testID }: Props) {
  useImperativeHandle(ref, () => ({ scrollToIndex: () => {}, recordInteraction: () => {} }));
  return (
    <FlatList
      testID={testID}
      data={data.filter((item) => 'sku' in item)}
      numColumns={numColumns}
      keyExtractor={({ sku }) => sku}
      getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
      renderItem={({ item }) => <BareCard product={item} />}
      contentOffset={{ x: 0, y: 0 }}
      onLayout={onLoad}
      onScroll={onScroll}
    />
  );
}

function BareCard({ product }: { product: CardProduct }) {
  const money = (amount: number) => localizer(selectHubCurrencyCode(getState()), amount);
  const discount = getDiscountText(product);
  const coldness = product.tags?.find((tag) => featuredTags.includes(tag));
  return (
    <View testID="bare-card">
      <NimboImage source={{ uri: product.imageUrl ?? '' }} style={styles.picture} />
      <Text>{product.name}</Text>
      <Text>{product.size}</Text>
      {product.compareAtPrice ? <Text>{money(product.compareAtPrice)}</Text> : null}
      <Text>{money(product.amount)}</Text>
      {discount ? <Text>{discount}</Text> : null}
      {coldness ? <Text>{coldness}</Text> : null}
    </View>
  );
}

// oxlint-disable-next-line no-import-assign -- the bundle reads a module's exports at each use
Object.defineProperty(lists, 'RecyclingList', {
  get: () => (globalThis.hasBareCards ? BareList : RecyclingList),
});

const styles = StyleSheet.create({ picture: { width: 109, height: 109 } });
