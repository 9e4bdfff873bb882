import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { Colors, vp } from '@/ui/theme';
import { useDisableAssortmentModeChange } from '../useDisableAssortmentModeChange';
import { BubbleBadge, TovuModeButton } from './TovuModeButton';

export function AssortmentCards({ onChoose }: { onChoose: (isPlus: boolean) => void }) {
  const t = useText();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  const disabled = useDisableAssortmentModeChange();
  return (
    <View style={styles.cards}>
      <TovuModeButton
        testID="plus-selection-button"
        icon="tovu-plus-logo"
        headerLabel={t('More savings')}
        buttonLabel={t('Save with SuperTovu')}
        buttonBackgroundColor={Colors.brandSecondary200}
        isSelected={isPlus}
        selectedStyles={styles.plusSelected}
        disabled={disabled}
        onPress={() => onChoose(true)}
      >
        <BubbleBadge
          label={t('Schedule your delivery')}
          backgroundColor={Colors.brandSecondary300}
        />
      </TovuModeButton>
      <TovuModeButton
        testID="core-selection-button"
        icon="logo-large"
        iconSize={vp(80)}
        headerLabel={t('Receive in minutes')}
        buttonLabel={isPlus ? t('Choose Tovu') : t('Continue with Tovu')}
        buttonTitleColor={Colors.accentSecondary500}
        isSelected={!isPlus}
        selectedStyles={styles.coreSelected}
        disabled={disabled}
        onPress={() => onChoose(false)}
      >
        <BubbleBadge
          label={t('Receive now or schedule your order')}
          backgroundColor={Colors.supportPrimary150}
        />
      </TovuModeButton>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: vp(16), marginHorizontal: vp(16) },
  plusSelected: { borderColor: Colors.brandSecondary200 },
  coreSelected: { borderColor: Colors.accentPrimary600 },
});
