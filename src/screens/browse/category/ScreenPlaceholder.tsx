import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_ANDROID } from '@/platform/constants';
import { LoadingView, SubCategoriesListPlaceHolders, generateTestID } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { Bar } from '../Bar';
import { FadeOutContainer } from './FadeOutContainer';

/** Covers the category screen until its list is in position. */
export function ScreenPlaceholder() {
  const { top } = useSafeAreaInsets();
  return (
    <FadeOutContainer disabled={IS_ANDROID} style={[styles.cover, { paddingTop: top }]}>
      <CategoryScreenPlaceholders />
    </FadeOutContainer>
  );
}

function CategoryScreenPlaceholders() {
  return (
    <LoadingView {...generateTestID('category-screen-placeholders')}>
      <View style={styles.header}>
        <Bar width={24} height={24} />
        <Bar width={180} height={24} />
        <Bar width={12} height={12} />
        <Bar width={30} height={12} style={styles.last} />
      </View>
      <View style={styles.tabs}>
        <Bar width={108} height={28} />
        <Bar width={108} height={28} />
        <Bar width={108} height={28} />
      </View>
      <Bar width={356} height={72} radius={16} style={styles.banner} />
      <SubCategoriesListPlaceHolders />
    </LoadingView>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...Styles.absoluteFillZIndex1,
    overflow: 'hidden',
    backgroundColor: Colors.backgroundPrimary50,
  },
  header: { ...Styles.rowCenterItems, gap: vp(12), height: vp(41), paddingHorizontal: vp(16) },
  last: { marginLeft: 'auto' },
  tabs: { ...Styles.rowCenterItems, justifyContent: 'space-evenly', height: vp(44) },
  banner: { alignSelf: 'center', marginTop: vp(8), marginBottom: vp(10) },
});
