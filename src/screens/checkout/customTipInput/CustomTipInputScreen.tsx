import { useState } from 'react';
import { Text } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { setTip } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectAppliedTip } from '@/checkout/state/checkoutSelectors';
import { selectIsCustomTipApplied } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { useRequest } from '@/state/useRequest';
import { Divider, FormSheet } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { CustomTipInput } from './CustomTipInput';

const status = CheckoutStatuses.UPDATING_TIP;

const selectCustomTip = (state: RootState) =>
  selectIsCustomTipApplied(state) ? selectAppliedTip(state) : undefined;

/** Sets a tip of the customer's own amount. */
export function CustomTipInputScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const [amount, setAmount] = useState(useAppSelector(selectCustomTip) ?? '');

  const tipAmount = amount.replace(',', '.');
  const [hasFailed, setHasFailed] = useState(false);
  const [save, isSaving] = useRequest(() => dispatch(setTip({ tipAmount, status })).unwrap(), {
    onDone: closeSheet,
    onError: () => setHasFailed(true),
  });

  return (
    <FormSheet
      title={t('Contribute to the delivery man!')}
      onClose={closeSheet}
      minHeight={vp(204)}
      button={{
        testID: 'custom-tip-confirm-button',
        disabled: amount === '',
        shouldShowLoading: isSaving,
        onPress: save,
      }}
      failure={hasFailed ? t(checkoutMessages.somethingWrong) : undefined}
    >
      <Divider style={Styles.marginTop16} />
      <Text style={Typography.body2}>{t('What amount would you like to contribute?')}</Text>
      <CustomTipInput tipAmountInput={amount} setTipAmountInput={setAmount} />
    </FormSheet>
  );
}
