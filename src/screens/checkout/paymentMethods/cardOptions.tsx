import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useText } from '@/i18n/useText';
import { EASE_IN, Icon, Touchable, useTransitionStyle } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import type { CardToDelete } from './useCardDeletion';

const OPENING_MS = 600;

export const useOptionsTransition = (property: 'width' | 'transform') =>
  useTransitionStyle(property, OPENING_MS, EASE_IN);

export interface OptionProps {
  cardName: string;
  showOption: boolean;
  setShowOption: (isShown: boolean) => void;
}

/** Opens and closes the options of a saved card. */
export function PaymentCardOption({ cardName, showOption, setShowOption }: OptionProps) {
  const t = useText();
  const transition = useOptionsTransition('transform');
  return (
    <Touchable
      testID="payment-card-option"
      accessibilityLabel={t('Options for {label}', { label: cardName })}
      aria-expanded={showOption}
      onPress={() => setShowOption(!showOption)}
      style={styles.options}
    >
      <Animated.View
        style={[transition, { transform: [{ rotate: showOption ? '-90deg' : '0deg' }] }]}
      >
        <Icon name="dots-vertical" size={vp(20)} color={Colors.supportPrimary300} />
      </Animated.View>
    </Touchable>
  );
}

interface DeleteButtonProps extends CardToDelete {
  onPress: (card: CardToDelete) => void;
}

export function DeletePaymentCardButton({ onPress, ...card }: DeleteButtonProps) {
  const t = useText();
  return (
    <Animated.View entering={FadeIn.duration(OPENING_MS)} style={Styles.flex1}>
      <Touchable
        testID="delete-payment-card-button"
        accessibilityLabel={t('Delete card')}
        onPress={() => onPress(card)}
        style={styles.trash}
      >
        <Icon name="trash" size={vp(24)} color={Colors.systemError400} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  options: { padding: vp(20) },
  trash: { ...Styles.flexCenterContent, backgroundColor: Colors.systemError100 },
});
