import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  selectChosenPaymentMethod,
  selectPixPaymentMethod,
} from '@/checkout/payments/paymentMethodList';
import { setSelectedPaymentMethod } from '@/checkout/state/checkoutActions';
import { type CheckoutPaymentMethod, PaymentMethodType } from '@/checkout/state/checkoutRecords';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const mustRenderPixSuggestion = (
  isEnabled: boolean,
  pix?: CheckoutPaymentMethod,
  selected?: CheckoutPaymentMethod,
) => isEnabled && pix !== undefined && selected?.type !== PaymentMethodType.PIX;

function usePixSuggestionActive(): boolean {
  return mustRenderPixSuggestion(
    useFeatureFlag('checkoutPixSuggestion'),
    useAppSelector(selectPixPaymentMethod),
    useAppSelector(selectChosenPaymentMethod),
  );
}

/** Invites a customer who pays in another way to switch to PIX. */
export function PixSuggestionContainer() {
  const dispatch = useAppDispatch();
  const isActive = usePixSuggestionActive();
  const pix = useAppSelector(selectPixPaymentMethod);
  useEffect(() => {
    if (isActive) AnalyticsService.trackPixSuggestionViewed();
  }, [isActive]);
  if (!isActive || !pix) return null;

  const changeToPix = () => {
    dispatch(setSelectedPaymentMethod(pix));
    AnalyticsService.trackChangeToPixClicked();
  };
  return <PixSuggestion pixPaymentMethod={pix} onChangePress={changeToPix} />;
}

interface PixSuggestionProps {
  pixPaymentMethod: CheckoutPaymentMethod;
  onChangePress: () => void;
}

function PixSuggestion({ pixPaymentMethod, onChangePress }: PixSuggestionProps) {
  const t = useText();
  return (
    <View style={styles.panel}>
      <Icon name={pixPaymentMethod.icon ?? 'payment-method'} size={32} />
      <View style={styles.texts}>
        <Text style={Typography.subtitle3}>{t('Pay with PIX, it is fast and safe!')}</Text>
        <Touchable touchArea={8} onPress={onChangePress}>
          <Text style={styles.action}>{t('change to pix')}</Text>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...Styles.rowCenterItems,
    gap: vp(12),
    marginVertical: vp(8),
    padding: vp(12),
    borderRadius: vp(8),
    backgroundColor: Colors.systemSuccess50,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: vp(4) },
  action: { ...Typography.body4, color: Colors.accentPrimary500 },
});
