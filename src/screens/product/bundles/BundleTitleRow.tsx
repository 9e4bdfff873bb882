import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { AddBundleToCartStepperContainer } from './AddBundleToCartStepperContainer';
import { useBundleActivations, useBundleTitle } from './bundleHooks';

export interface BundleTitleProps {
  bundleId: string;
  hideTitle?: boolean;
}

interface BundleTitleRowProps extends BundleTitleProps {
  onIncrement: () => void;
  onDecrement: () => void;
  hideStepper?: boolean;
  /** What the cart holds for the bundle, also beyond its limit: minus takes one of that. */
  stepperValue?: number;
  tooltipText?: string;
}

/** A bundle's title with "Add", or with its stepper once it is active. */
export function BundleTitleRow({
  bundleId,
  hideTitle,
  onIncrement,
  onDecrement,
  hideStepper,
  stepperValue,
  tooltipText,
}: BundleTitleRowProps) {
  const t = useText();
  const { name: routeName } = useRoute();
  const title = useBundleTitle(bundleId);
  const isActive = useBundleActivations(bundleId) > 0;
  return (
    <View style={styles.row}>
      {!hideTitle && title !== '' && (
        <Text {...generateTestID(`bundle-title-${bundleId}`)} style={styles.title}>
          {title}
        </Text>
      )}
      {isActive && !hideStepper && (
        <AddBundleToCartStepperContainer
          bundleId={bundleId}
          incrementBundle={onIncrement}
          decrementBundle={onDecrement}
          value={stepperValue}
          tooltipText={tooltipText}
          useTrashIcon={routeName === 'CartScreen'}
        />
      )}
      {!isActive && (
        <Touchable
          testID="bundle-add-button"
          accessibilityLabel={t('Add {name}', { name: title })}
          touchArea={5}
          onPress={() => onIncrement()}
          style={styles.addButton}
        >
          <Text style={styles.addLabel}>{t('Add')}</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, justifyContent: 'flex-end', gap: vp(12) },
  title: { ...Typography.subtitle3, flex: 1 },
  // As high as the stepper that replaces it, so that the row does not jump.
  addButton: { ...Styles.centerContent, height: vp(34), paddingHorizontal: vp(4) },
  addLabel: { ...Typography.button1, color: Colors.accentPrimary600 },
});
