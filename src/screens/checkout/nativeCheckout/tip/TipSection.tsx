import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { setTip } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { useText } from '@/i18n/useText';
import { useAppDispatch } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { generateTestID } from '@/ui';
import { Colors, Typography } from '@/ui/theme';
import { useIsAnyInFlight } from '../../checkoutHooks';
import { blockingStatuses } from '../benefits/blockingStatuses';
import { CheckoutSection } from '../CheckoutSection';
import { TipChipsContainer } from './TipChipsContainer';

export function TipSection() {
  const t = useText();
  const dispatch = useAppDispatch();
  const isBlocked = useIsAnyInFlight(blockingStatuses.tip);
  const [loadingIndex, setLoadingIndex] = useState<number>();

  const [chooseOption, isSaving] = useRequest(
    (tipPercentage: string | undefined, index: number) => {
      setLoadingIndex(index);
      return dispatch(setTip({ tipPercentage, status: CheckoutStatuses.UPDATING_TIP })).unwrap();
    },
  );

  return (
    <CheckoutSection testId="tip" sectionTitle={t('Tip')}>
      <Text {...generateTestID('tip-section-subtitle')} style={styles.subtitle}>
        {t('Without them nothing would be possible.')}
      </Text>
      <TipChipsContainer
        onChipPress={chooseOption}
        loadingIndex={isSaving ? loadingIndex : undefined}
        disabled={isBlocked}
      />
    </CheckoutSection>
  );
}

const styles = StyleSheet.create({
  subtitle: { ...Typography.subtitle2, color: Colors.supportSecondary600 },
});
