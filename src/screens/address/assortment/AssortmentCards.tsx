/*
 * Shows two cards, one for each assortment, and reports a press through onChoose as a boolean:
 * true for the plus card, false for the core card. Nothing is stored here. The highlight follows
 * the app state, so it moves once that state changes, not on the press itself.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { Colors, vp } from '@/ui/theme';
import { BubbleBadge, TovuModeButton } from './TovuModeButton';
import { useDisableAssortmentModeChange } from './useDisableAssortmentModeChange';

/**
 * The card that is already selected keeps its press handler, so onChoose can be called with the
 * mode in force; the owner must treat that as a choice too, not just as a switch.
 */
export function AssortmentCards({ onChoose }: { onChoose: (isPlus: boolean) => void }) {
  const { formatMessage } = useIntl();
  // One boolean drives both cards, so exactly one is marked as selected. It also words the core
  // button: false gives 'Continue with Tovu', true gives 'Choose Tovu'.
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  // Shared by both cards, so they are locked and unlocked together.
  const disabled = useDisableAssortmentModeChange();
  return (
    <View style={styles.cards}>
      <TovuModeButton
        testID="plus-selection-button"
        icon="tovu-plus-logo"
        headerLabel={formatMessage({ id: 'I/BL8E', defaultMessage: 'More savings' })}
        buttonLabel={formatMessage({ id: 'eDewP/', defaultMessage: 'Save with SuperTovu' })}
        buttonBackgroundColor={Colors.brandSecondary200}
        isSelected={isPlus}
        selectedStyles={styles.plusSelected}
        disabled={disabled}
        onPress={() => onChoose(true)}
      >
        <BubbleBadge
          label={formatMessage({ id: 'WRiNd/', defaultMessage: 'Schedule your delivery' })}
          backgroundColor={Colors.brandSecondary300}
        />
      </TovuModeButton>
      <TovuModeButton
        testID="core-selection-button"
        icon="logo-large"
        iconSize={vp(80)}
        headerLabel={formatMessage({ id: 'ktJkEU', defaultMessage: 'Receive in minutes' })}
        buttonLabel={
          isPlus
            ? formatMessage({ id: 'GSmPOj', defaultMessage: 'Choose Tovu' })
            : formatMessage({ id: 'biCBSo', defaultMessage: 'Continue with Tovu' })
        }
        buttonTitleColor={Colors.accentSecondary500}
        isSelected={!isPlus}
        selectedStyles={styles.coreSelected}
        disabled={disabled}
        onPress={() => onChoose(false)}
      >
        <BubbleBadge
          label={formatMessage({
            id: '8+pACH',
            defaultMessage: 'Receive now or schedule your order',
          })}
          backgroundColor={Colors.supportPrimary150}
        />
      </TovuModeButton>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: vp(16), marginHorizontal: vp(8) },
  plusSelected: { borderColor: Colors.brandSecondary200 },
  coreSelected: { borderColor: Colors.accentPrimary600 },
});
