import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';

/** Marks an option that is new to the customer. */
export function NoveltyBadge({ style }: { style?: StyleProp<ViewStyle> }) {
  const t = useText();
  return (
    <View style={[styles.box, style]} testID="new-badge">
      <Icon name="badge" width={vp(48)} height={vp(16)} />
      <View style={[Styles.absolutePosition, Styles.fullSize, Styles.centerContent]}>
        <Text style={[Typography.button112, { color: Colors.white }]}>{t('New')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: vp(48), height: vp(16) } });
