import { StyleSheet, Text, View } from 'react-native';
import { generateTestID } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { AssortmentLabelContainer } from '../AssortmentLabelContainer';
import { SearchButton } from '../SearchButton';

export function ExploreScreenHeader({ title }: { title: string }) {
  return (
    <>
      <View {...generateTestID('explore-header')} style={styles.row}>
        <View style={Styles.flex1} />
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={[Styles.flex1, Styles.alignEnd]}>
          <SearchButton />
        </View>
      </View>
      <AssortmentLabelContainer />
    </>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, height: 44, paddingHorizontal: vp(16) },
  title: { ...Typography.h1, flex: 3, textAlign: 'center' },
});
