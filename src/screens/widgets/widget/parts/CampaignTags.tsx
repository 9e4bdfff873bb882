import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { Icon, Toast, Touchable, useCopy } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { useCampaignTrackerArgs } from '../contentProps';

export interface CampaignTagsProps {
  promoCode?: string;
  minimumOrderValue?: string;
  savings?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A campaign's coupon code and its conditions. */
export function CampaignTags({
  promoCode,
  minimumOrderValue,
  savings,
  containerStyle,
}: CampaignTagsProps) {
  return (
    <View style={[styles.block, containerStyle]}>
      {promoCode ? <PromoCodeTag code={promoCode} /> : null}
      {minimumOrderValue ? <MinimumOrderValueTag value={minimumOrderValue} /> : null}
      {savings ? <SavingsTag value={savings} /> : null}
    </View>
  );
}

function MinimumOrderValueTag({ value }: { value: string }) {
  const t = useText();
  return <Text style={Typography.body4}>{`${t('Spend at least')} ${value}`}</Text>;
}

function SavingsTag({ value }: { value: string }) {
  const t = useText();
  return <Text style={Typography.body4}>{`${t('Save @coupon')} ${value}`}</Text>;
}

function PromoCodeTag({ code }: { code: string }) {
  const t = useText();
  const campaign = useCampaignTrackerArgs();
  const { copy, notice } = useCopy();

  return (
    <>
      <View style={styles.couponRow}>
        <Text style={styles.couponLabel}>{`${t('Use Coupon Code')}: `}</Text>
        <Touchable
          accessibilityLabel={t('Copy code {code}', { code })}
          onPress={() => {
            AnalyticsService.trackPromoCodeCopied(code, campaign ?? {});
            copy(code);
          }}
          style={styles.code}
        >
          <Text style={Typography.destac}>{code}</Text>
          <Icon name="copy" size={vp(14)} />
        </Touchable>
      </View>
      <Toast
        {...notice}
        iconColor={Colors.supportPrimary400}
        style={styles.toastBand}
        containerStyle={styles.toast}
      />
    </>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: vp(6), marginBottom: vp(9), zIndex: 1 },
  couponRow: { ...Styles.rowCenterItems, flexWrap: 'wrap', marginBottom: vp(9) },
  couponLabel: { ...Typography.subtitle1, color: Colors.supportPrimary400 },
  code: {
    ...Styles.rowCenterItems,
    gap: vp(6),
    paddingHorizontal: vp(10),
    paddingVertical: vp(6),
    borderRadius: 8,
    backgroundColor: Colors.supportPrimary100,
  },
  toastBand: { position: 'absolute', bottom: vp(70), height: vp(70), zIndex: 1 },
  toast: { height: vp(50), paddingVertical: 0 },
});
