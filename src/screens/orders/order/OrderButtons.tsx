import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton, Icon } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

export interface OrderButtonsProps {
  shouldShowPix: boolean;
  shouldShowClickToPay: boolean;
  IsAuthenticated: boolean;
  payViaPixRef?: Ref<ViewInstance>;
  onPayViaPix: () => void;
  onPayViaClickToPay: () => void;
  onCustomerSupportClick: () => void;
}

export function OrderButtons({
  shouldShowPix,
  shouldShowClickToPay,
  IsAuthenticated,
  payViaPixRef,
  onPayViaPix,
  onPayViaClickToPay,
  onCustomerSupportClick,
}: OrderButtonsProps) {
  const t = useText();
  const supportColor = IsAuthenticated ? Colors.accentPrimary500 : Colors.supportSecondary400;
  return (
    <View style={styles.buttons}>
      {shouldShowPix && (
        <GeneralButton
          ref={payViaPixRef}
          testID="pay-via-pix"
          label={t('Pay via PIX')}
          onPress={onPayViaPix}
        />
      )}
      {shouldShowClickToPay && (
        <GeneralButton
          testID="pay-via-click-to-pay"
          label={t('Pay via Click to Pay')}
          onPress={onPayViaClickToPay}
        />
      )}
      <GeneralButton
        testID="customer-support"
        variant="secondary"
        label={t('Customer Support')}
        disabled={!IsAuthenticated}
        onPress={onCustomerSupportClick}
      >
        <Icon name="chat" size={vp(24)} color={supportColor} style={Styles.marginRight8} />
      </GeneralButton>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: vp(12), marginBottom: vp(24), paddingHorizontal: vp(20) },
});
