import { useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { selectBundleRewardTitleByBundleId } from '@/cart/bundles/bundleSelectors';
import { getFormattedTitle } from '@/cart/bundles/bundleTitles';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { AddBundleToCartStepperContainer } from './AddBundleToCartStepperContainer';
import { useBundleActivations } from './bundleHooks';

export interface BundleTitleProps {
  bundleId: string;
  bundleTitleStyle?: StyleProp<TextStyle>;
  hideTitle?: boolean;
}

interface BundleTitleRowProps extends BundleTitleProps {
  onIncrement: () => void;
  onDecrement: () => void;
  hideStepper?: boolean;
  stepperValue?: number;
  tooltipText?: string;
}

/** A bundle's title with "Add", or with its stepper once it is active. */
export function BundleTitleRow({
  bundleId,
  bundleTitleStyle,
  hideTitle,
  onIncrement,
  onDecrement,
  hideStepper,
  stepperValue,
  tooltipText,
}: BundleTitleRowProps) {
  const t = useText();
  const { locale } = useIntl();
  const { name: routeName } = useRoute();
  const title = useAppSelector((state) => selectBundleRewardTitleByBundleId(state, bundleId));
  const isActive = useBundleActivations(bundleId) > 0;
  return (
    <View style={styles.row}>
      {!hideTitle && title && (
        <Text
          {...generateTestID(`bundle-title-${bundleId}`)}
          style={[styles.title, bundleTitleStyle]}
        >
          {getFormattedTitle(locale, title, false)}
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
