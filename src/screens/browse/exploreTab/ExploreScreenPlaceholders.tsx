import { StyleSheet, View } from 'react-native';
import { CategoryRoundCardPlaceholder, LoadingView } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { Bar } from '../Bar';

export function ExploreScreenPlaceholders() {
  return (
    <LoadingView style={styles.page}>
      <Bar width={331} height={36} radius={12} style={styles.searchBar} />
      <SectionPlaceholder rows={1} />
      <SectionPlaceholder rows={4} />
    </LoadingView>
  );
}

function SectionPlaceholder({ rows }: { rows: number }) {
  return (
    <>
      <Bar width={140} height={20} style={styles.title} />
      {Array.from({ length: rows }, (_, row) => (
        <View key={row} style={Styles.rowBetweenCenterItems}>
          <CategoryRoundCardPlaceholder />
          <CategoryRoundCardPlaceholder />
          <CategoryRoundCardPlaceholder />
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', paddingHorizontal: vp(22) },
  searchBar: { marginVertical: vp(4) },
  title: { marginVertical: vp(15) },
});
