import { StyleSheet, Text, View } from 'react-native';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { CartQuantityContext, FlatListModalWrapper, GeneralButton, TabTypes } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const ITEMS = Array.from({ length: 40 }, (_, index) => ({ id: `Item ${index + 1}` }));
const SECTIONS = [
  { title: 'Fruit', data: ITEMS.slice(0, 7) },
  { title: 'Vegetables', data: ITEMS.slice(7) },
];

type Item = (typeof ITEMS)[number];
const renderRow = ({ item }: { item: Item }) => <Text style={styles.row}>{item.id}</Text>;
const renderTile = ({ item }: { item: Item }) => (
  <View style={styles.tile}>
    <Text style={Typography.body3}>{item.id}</Text>
  </View>
);
const renderCover = () => (
  <View style={styles.cover}>
    <Text style={Typography.hero1}>Fruit salad</Text>
  </View>
);

/** The list sheet's three kinds of body, for the playground. */
export function PlaygroundSheetScreen() {
  const { sample } = useRouteParams<'PlaygroundSheetScreen'>();
  const close = useCloseSheet();
  switch (sample) {
    case 'List':
      return (
        <FlatListModalWrapper
          onClose={close}
          headerTitle="Forty items"
          data={ITEMS}
          renderItem={renderRow}
          renderFooter={() => <GeneralButton label="Done" onPress={close} />}
          contentContainerStyle={styles.lowSheet}
        />
      );
    case 'Grid':
      return (
        <CartQuantityContext value={3}>
          <FlatListModalWrapper
            fullScreen
            onClose={close}
            showBackButton
            onGoBack={close}
            headerTitle="A title that is too long for its place"
            headerAnimThreshold={0}
            sections={SECTIONS}
            numColumns={3}
            renderItem={renderTile}
            onCartButtonPress={close}
          />
        </CartQuantityContext>
      );
    case 'Tabs':
      return (
        <FlatListModalWrapper
          fullScreen
          isHeaderTransparent
          onClose={close}
          TabListConfig={{
            isTabList: true,
            isTabHeaderAtTop: true,
            tabHeader: renderCover,
            minHeaderHeight: 70,
            tabs: [
              { type: TabTypes.FLATLIST, name: 'ingredients', data: ITEMS, renderItem: renderRow },
              {
                type: TabTypes.SCROLLVIEW,
                name: 'how to make it',
                component: <Text style={styles.row}>Wash, cut and mix.</Text>,
              },
            ],
          }}
        />
      );
  }
}

const styles = StyleSheet.create({
  lowSheet: { height: vp(520) },
  row: { ...Typography.body3, padding: vp(16) },
  tile: {
    ...Styles.centerContent,
    width: vp(109),
    height: vp(140),
    margin: vp(2.6),
    borderRadius: 16,
    backgroundColor: Colors.supportPrimary50,
  },
  cover: {
    height: vp(240),
    padding: vp(16),
    justifyContent: 'flex-end',
    backgroundColor: Colors.highlightPrimary50,
    pointerEvents: 'none',
  },
});
