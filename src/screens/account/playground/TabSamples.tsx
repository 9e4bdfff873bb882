import { StyleSheet, Text, View } from 'react-native';
import { TabController } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { Sample } from './Sample';

const SHELVES = ['Fruit', 'Vegetables', 'Bread and cakes', 'Cheese', 'Fish', 'Drinks', 'Pets'];

export function TabSamples() {
  const items = SHELVES.map((label) => ({ label, style: styles.tab }));
  return (
    <Sample title="Tabs">
      <TabController items={items}>
        <View style={styles.bar}>
          <TabController.TabBar
            centerSelected
            innerSpacing={4}
            height={vp(44)}
            containerStyle={styles.barContent}
          />
        </View>
        <View style={styles.pages}>
          {SHELVES.map((shelf, index) => (
            <TabController.TabPage key={shelf} index={index}>
              <Text style={Typography.body3}>{`The page of ${shelf.toLowerCase()}`}</Text>
            </TabController.TabPage>
          ))}
        </View>
      </TabController>
    </Sample>
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: -vp(16) },
  barContent: { paddingHorizontal: vp(12) },
  tab: { height: vp(28), borderRadius: 16, borderWidth: 1, borderColor: Colors.accentSecondary100 },
  pages: { height: vp(24) },
});
