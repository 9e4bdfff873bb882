import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { saidAs } from '@/platform/device/saidAs';
import { Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { useBundleSaveMore } from './bundleHooks';
import type { SaveMoreTier } from './bundleSteps';
import { type BundleTitleProps, BundleTitleRow } from './BundleTitleRow';

const CHECK_SIZE = vp(15);

interface BundleSaveMoreContainerProps extends BundleTitleProps {
  onlyShowActiveDiscount?: boolean;
  /** Leaves out the stepper of the active bundle. */
  preventMultipleActivations?: boolean;
}

/** The title row of a "buy more and save" bundle, above its tiers. */
export function BundleSaveMoreContainer({
  onlyShowActiveDiscount,
  preventMultipleActivations,
  ...title
}: BundleSaveMoreContainerProps) {
  const saveMore = useBundleSaveMore({ bundleId: title.bundleId });
  const tiers = saveMore.allBundleDiscountOptions.filter(
    ({ buy }) => !onlyShowActiveDiscount || saveMore.isActiveDiscount(buy),
  );
  return (
    <View>
      <BundleTitleRow
        {...title}
        onIncrement={saveMore.incrementBundle}
        onDecrement={saveMore.decrementBundle}
        hideStepper={preventMultipleActivations}
        stepperValue={saveMore.countOfCartItemsAssignedToBundleForProgDiscount + saveMore.surplus}
      />
      {tiers.length > 0 && (
        <View role="list" style={styles.panel}>
          {tiers.map((tier, index) => (
            <TierRow
              key={tier.buy}
              {...tier}
              isActive={saveMore.isActiveDiscount(tier.buy)}
              isLast={index === tiers.length - 1}
            />
          ))}
        </View>
      )}
    </View>
  );
}

function TierRow(props: SaveMoreTier & { isActive: boolean; isLast: boolean }) {
  const { buy, discount, isActive, isLast } = props;
  const t = useText();
  return (
    <View role="listitem" style={[styles.tier, !isLast && styles.divided]}>
      <Text style={[Typography.subtitle3, Styles.flex1]}>
        {t('{count, plural, one {1 unit} other {# units}}', { count: buy })}
      </Text>
      <Text style={Typography.subtitle1}>{`-${discount}% OFF`}</Text>
      <View {...(isActive && saidAs(t('Active deal')))} style={styles.check}>
        {isActive && (
          <Icon name="checkbox-checked-circle" size={CHECK_SIZE} color={Colors.accentPrimary500} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginTop: vp(8),
    paddingHorizontal: vp(14),
    borderRadius: vp(16),
    backgroundColor: Colors.backgroundPrimary50,
  },
  tier: { ...Styles.rowCenterItems, height: vp(40), gap: vp(8) },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Colors.supportSecondary100 },
  check: { width: CHECK_SIZE },
});
