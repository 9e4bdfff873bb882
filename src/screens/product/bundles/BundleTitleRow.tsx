import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { useText } from '@/i18n/useText';
import { useReplacedFocus } from '@/platform/browser/useReplacedFocus';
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
  // "Add" and the stepper take each other's place, and the focus with it.
  const row = useRef<ViewInstance>(null);
  const nextFocus = useReplacedFocus(row, isActive);
  return (
    <View ref={row} style={styles.row}>
      {!hideTitle && title !== '' && (
        <Text {...generateTestID(`bundle-title-${bundleId}`)} style={styles.title}>
          {title}
        </Text>
      )}
      {isActive && !hideStepper && (
        <View ref={nextFocus}>
          <AddBundleToCartStepperContainer
            bundleId={bundleId}
            incrementBundle={onIncrement}
            decrementBundle={onDecrement}
            value={stepperValue}
            tooltipText={tooltipText}
            useTrashIcon={routeName === 'CartScreen'}
          />
        </View>
      )}
      {!isActive && (
        <Touchable
          ref={nextFocus}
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
