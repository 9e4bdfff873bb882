import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { WINDOW_WIDTH } from '@/platform/constants';
import { Touchable } from '../buttons/Touchable';
import { EggShapes } from '../images/EggShapes';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

export function ExploreCategoriesCard({ onPress }: { onPress?: () => void }) {
  const t = useText();
  return (
    <Touchable
      testID="explore-categories-card"
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.card}
    >
      <Text style={styles.text}>{t('Explore all categories!')}</Text>
      <View style={styles.shapes}>
        <EggShapes color={Colors.backgroundPrimary300} />
      </View>
    </Touchable>
  );
}

const WIDTH = WINDOW_WIDTH - vp(44);

const styles = StyleSheet.create({
  card: {
    ...Styles.rowCenterItems,
    width: WIDTH,
    height: vp(116),
    marginHorizontal: vp(22),
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.malibuBlue,
  },
  text: {
    ...Typography.hero1,
    width: (WIDTH * 2) / 3,
    paddingLeft: 20,
    color: Colors.accentSecondary300,
  },
  shapes: { width: WIDTH / 3, marginLeft: 15, alignItems: 'flex-start' },
});
