import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { selectMissingChoices } from '@/checkout/confirmation/validateCheckout';
import { selectAppliedTip, selectCheckoutTipOptions } from '@/checkout/state/checkoutSelectors';
import { selectIsCustomTipApplied } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Touchable, generateTestID } from '@/ui';
import { vp } from '@/ui/theme';
import { useMoneyText } from '../../useMoneyText';
import { TipChip, type TipChipProps, chipStyles } from './TipChip';

interface TipChipsContainerProps {
  onChipPress: TipChipProps['onPress'];
  /** The option whose request is in flight. */
  loadingIndex?: number;
  disabled: boolean;
}

export function TipChipsContainer({ onChipPress, loadingIndex, disabled }: TipChipsContainerProps) {
  const t = useText();
  const { navigate } = useNavigation();
  const money = useMoneyText();
  const options = useAppSelector(selectCheckoutTipOptions);
  const tip = useAppSelector(selectAppliedTip);
  const isTipMissing = useAppSelector((state) => selectMissingChoices(state).includes('tip'));
  const isCustom = useAppSelector(selectIsCustomTipApplied);
  if (!options?.length) return null;

  // Without a selected chip, the customer can also do without the tip that the order lacks.
  const common = { localizedAppliedTip: isTipMissing && !disabled ? '' : money(tip), disabled };
  return (
    <ScrollView
      {...generateTestID('tip-chips-container')}
      horizontal
      canCancelContentTouches
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={[styles.row, disabled && styles.blocked]}
      contentContainerStyle={styles.chips}
    >
      {options.map(
        (option, index) =>
          option && (
            <TipChip
              key={index}
              {...common}
              index={index}
              amount={String(option.amount ?? 0)}
              percentage={option.percentage?.toString()}
              isLoading={index === loadingIndex}
              onPress={onChipPress}
            />
          ),
      )}
      {isCustom && tip ? (
        <TipChip {...common} index={options.length} amount={tip} percentageLabel={t('custom')} />
      ) : null}
      <Touchable
        testID="custom-tip-chip"
        disabled={disabled}
        onPress={() => navigate('CustomTipInputScreen')}
        style={chipStyles.chip}
      >
        <Text style={[chipStyles.text, chipStyles.accent]}>{t('Other Value')}</Text>
      </Touchable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Runs under the section's padding, to the edges of the screen.
  row: { marginTop: vp(12), marginHorizontal: -vp(16) },
  blocked: { opacity: 0.7, pointerEvents: 'none' },
  chips: { flexGrow: 1, justifyContent: 'center', gap: vp(6), paddingHorizontal: vp(16) },
});
