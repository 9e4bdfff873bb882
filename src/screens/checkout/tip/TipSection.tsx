import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text } from 'react-native';
import { setTip } from '@/checkout/order/orderModifiers';
import { useAppDispatch } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { generateTestID } from '@/ui';
import { Colors, Typography } from '@/ui/theme';
import { blockingStatuses } from '../benefits/blockingStatuses';
import { useIsAnyInFlight } from '../checkoutHooks';
import { CheckoutSection } from '../page/CheckoutSection';
import { TipChipsContainer } from './TipChipsContainer';

export function TipSection({ onCustomTipButtonPress }: { onCustomTipButtonPress?: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isBlocked = useIsAnyInFlight(blockingStatuses.tip);
  const [loadingIndex, setLoadingIndex] = useState<number>();

  const chooseOption = async (tipPercentage: string | undefined, index: number) => {
    setLoadingIndex(index);
    await dispatch(setTip({ tipPercentage, status: CheckoutStatuses.UPDATING_TIP }));
    setLoadingIndex(undefined);
  };

  return (
    <CheckoutSection
      testId="tip"
      sectionTitle={formatMessage({ id: 'zMUD5s', defaultMessage: 'Tip' })}
    >
      <Text {...generateTestID('tip-section-subtitle')} style={styles.subtitle}>
        {formatMessage({ id: 'AB0jNi', defaultMessage: 'Without them nothing would be possible.' })}
      </Text>
      <TipChipsContainer
        onChipPress={(percentage, index) => void chooseOption(percentage, index)}
        onCustomTipButtonPress={onCustomTipButtonPress}
        loadingIndex={loadingIndex}
        disabled={isBlocked}
      />
    </CheckoutSection>
  );
}

const styles = StyleSheet.create({
  subtitle: { ...Typography.subtitle2, color: Colors.supportSecondary600 },
});
