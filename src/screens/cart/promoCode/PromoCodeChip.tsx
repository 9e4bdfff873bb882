import type { Ref } from 'react';
import { StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface PromoCodeChipProps {
  code: string;
  disabled?: boolean;
  crossRef?: Ref<ViewInstance>;
  handleCrossButtonTap: () => void;
}

export function PromoCodeChip({
  code,
  disabled,
  crossRef,
  handleCrossButtonTap,
}: PromoCodeChipProps) {
  const t = useText();
  return (
    <View style={[styles.chip, disabled && styles.disabled]}>
      <Text numberOfLines={1} style={[Typography.body4, Styles.flex1]}>
        {code}
      </Text>
      {!disabled && (
        <Touchable
          ref={crossRef}
          accessibilityLabel={t('Remove coupon')}
          touchArea={12}
          onPress={handleCrossButtonTap}
          style={styles.cross}
        >
          <Icon name="close" size={vp(11)} color={Colors.white} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...Styles.rowCenterItems,
    gap: vp(6),
    width: vp(140),
    height: vp(36),
    paddingStart: vp(14),
    paddingEnd: vp(8),
    borderRadius: vp(18),
    backgroundColor: Colors.supportPrimary100,
  },
  disabled: { backgroundColor: Colors.accentSecondary100 },
  cross: {
    ...Styles.centerContent,
    width: vp(20),
    height: vp(20),
    borderRadius: vp(10),
    backgroundColor: Colors.accentPrimary500,
  },
});
