import { StyleSheet, Text, View } from 'react-native';
import { Colors, Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import { CATEGORY_BANNER_HEIGHT } from '../model/listItemLayouts';

export function CategoryBanner({ title = '' }: { title?: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.banner}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title.toUpperCase()}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'center',
    width: WINDOW_WIDTH,
    height: CATEGORY_BANNER_HEIGHT,
    paddingTop: vp(8),
    paddingHorizontal: vp(14),
  },
  banner: {
    ...Styles.flexCenterContent,
    paddingHorizontal: vp(16),
    borderRadius: vp(16),
    backgroundColor: Colors.supportPrimary100,
  },
  title: { ...Typography.hero1, maxWidth: '100%', color: Colors.accentPrimary500 },
});
