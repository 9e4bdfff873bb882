import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, Tooltip, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** The points that one unit earns. */
export function ProductLoyaltyPoints({ points }: { points?: number }) {
  const t = useText();
  const [isTooltipShown, setTooltipShown] = useState(false);
  if (!points) return null;
  return (
    <View {...generateTestID('product-loyalty-points')} style={styles.pill}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {t('Earn {points} {points, plural, one {point/unit} other {points/units}}', { points })}
      </Text>
      <Tooltip
        tooltipText={t('The total points may change according to the discounts in the cart')}
        visible={isTooltipShown}
        onClose={() => setTooltipShown(false)}
        width={vp(273)}
        height={vp(60)}
        backgroundColor={Colors.supportPrimary500}
        textStyle={styles.tooltipText}
      >
        <Touchable
          accessibilityLabel={t('About points')}
          testID="product-loyalty-points-icon"
          touchArea={{ left: 10, top: 10, bottom: 10 }}
          onPress={() => setTooltipShown(true)}
        >
          <Icon name="info" size={vp(16)} color={Colors.accentPrimary600} />
        </Touchable>
      </Tooltip>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...Styles.rowCenterItems,
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: vp(4),
    marginTop: vp(4),
    paddingVertical: vp(3),
    paddingLeft: vp(8),
    paddingRight: vp(4),
    borderRadius: 100,
    backgroundColor: Colors.highlightPrimary50,
  },
  text: { ...Typography.destac, flexShrink: 1, color: Colors.accentPrimary600 },
  tooltipText: { ...Typography.body315, ...Styles.centerText, color: Colors.backgroundPrimary50 },
});
