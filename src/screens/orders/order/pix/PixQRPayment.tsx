import type { Ref } from 'react';
import { StyleSheet, Text, type TextInstance, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Divider, GeneralButton, Toast, useCopy } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { OrderHeader } from '../OrderHeader';
import { QrCode } from './QrCode';

interface PixQRPaymentProps {
  titleRef?: Ref<TextInstance>;
  qrCode: string;
  /** Already formatted; empty while it is unknown. */
  totalAmount: string;
  leftMinutesToPay: number;
  onBackPress: () => void;
}

export function PixQRPayment({
  titleRef,
  qrCode,
  totalAmount,
  leftMinutesToPay,
  onBackPress,
}: PixQRPaymentProps) {
  const t = useText();
  const { copy, notice } = useCopy();

  return (
    <>
      <OrderHeader titleRef={titleRef} title={t('Pay via PIX')} onBackPress={onBackPress} />
      <Divider style={styles.divider} />
      <View style={styles.body}>
        <View accessible role="img" aria-label={t('PIX QR code')} style={styles.code}>
          <QrCode text={qrCode} size={vp(145)} />
        </View>
        <Text style={styles.amount}>{totalAmount}</Text>
        <Text style={styles.timeLeft}>
          {t(
            'You still have {value, plural, one {# minute} other {# minutes}} to make the payment.',
            { value: leftMinutesToPay },
          )}
        </Text>
        <View style={styles.noticeArea}>
          <Toast {...notice} />
        </View>
        <GeneralButton label={t('Copy QR Code')} onPress={() => copy(qrCode)} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  divider: { height: 2 },
  body: { alignItems: 'center', paddingHorizontal: vp(20), paddingBottom: vp(24) },
  code: { marginVertical: vp(28) },
  // The button below must not move when the amount comes.
  amount: { ...Typography.title1, minHeight: Typography.title1.lineHeight },
  timeLeft: { ...Typography.body315, ...Styles.centerText, marginTop: vp(8) },
  noticeArea: { ...Styles.fullWidth, justifyContent: 'center', minHeight: vp(92) },
});
