import { type ComponentRef, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useIsJustOpened } from '@/navigation/useIsJustOpened';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectFreeDeliveriesEnabled } from '@/state/hub/hubSelectors';
import {
  Icon,
  type IconName,
  LoadedContent,
  MARKUP,
  RichText,
  escapeHtml,
  wrapWithParagraphIfNeeded,
} from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { MENU_MARGIN, menuStyles } from '../menuStyles';
import { useCustomerData } from '../points/useCustomerData';

/** One row for each balance that the customer has. */
export function CustomerDataContainer() {
  const t = useText();
  const formatMoney = useCurrencyLocalizer();
  const { isLoading, error, retry, points, freeDeliveries, wallet } = useCustomerData();
  const showsPoints = useFeatureFlag('points');
  const showsFreeDeliveries = useFeatureFlag('showFreeDeliveries');
  const hubHasFreeDeliveries = useAppSelector(selectFreeDeliveriesEnabled);

  const pointsText = t(
    'You have <strong>{points}</strong> {count, plural, one {point} other {points}}',
    { ...MARKUP, count: Number(points), points: escapeHtml(points) },
  );

  // A balance that arrives or goes while the menu is in sight must not move the links below, nor must
  // a failure, unless the menu has only just opened.
  const rows = useRef<ComponentRef<typeof View>>(null);
  const isUnknown = isLoading || Boolean(error);
  const options = { isCovered: useIsJustOpened() };
  const hasPoints = useHeldInSight(isUnknown || points !== '0', rows, options);
  const hasFreeDeliveries = useHeldInSight(isUnknown || freeDeliveries !== '0', rows, options);
  const hasWallet = useHeldInSight(isUnknown || isNonZeroValue(wallet), rows, options);
  const [height, setHeight] = useState(0);

  if (error) {
    return (
      <LoadedContent
        error={error}
        failureText={t("We couldn't load your balances")}
        onRetry={retry}
        style={{ minHeight: height }}
      />
    );
  }
  return (
    <View
      ref={rows}
      collapsable={false}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={styles.rows}
    >
      {showsPoints && hasPoints && (
        <CustomerDataRow
          title={t('My Points')}
          description={isLoading ? undefined : pointsText}
          icon="club-tovu-square"
          iconSize={vp(38)}
          iconBgColor={Colors.transparent}
          containerStyle={styles.highlighted}
        />
      )}
      {hubHasFreeDeliveries && showsFreeDeliveries && hasFreeDeliveries && (
        <CustomerDataRow
          title={t('Free Deliveries')}
          description={
            isLoading
              ? undefined
              : t('<strong>{freeDeliveryBalance}</strong> available', {
                  ...MARKUP,
                  freeDeliveryBalance: escapeHtml(freeDeliveries),
                })
          }
          icon="delivery"
        />
      )}
      {hasWallet && (
        <CustomerDataRow
          title={t('Wallet')}
          description={
            isLoading
              ? undefined
              : t('Your balance is <strong>{walletBalance}</strong>', {
                  ...MARKUP,
                  walletBalance: formatMoney(Number(wallet)),
                })
          }
          icon="payment-method"
        />
      )}
    </View>
  );
}

interface CustomerDataRowProps {
  title: string;
  /** An HTML fragment; its line stays free until there is one. */
  description?: string;
  icon: IconName;
  iconSize?: number;
  iconBgColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

function CustomerDataRow({
  title,
  description,
  icon,
  iconSize,
  iconBgColor = Colors.supportPrimary50,
  containerStyle,
}: CustomerDataRowProps) {
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={[menuStyles.roundIcon, { backgroundColor: iconBgColor }]}>
        <Icon name={icon} size={iconSize} />
      </View>
      <View style={styles.texts}>
        <Text style={Typography.h2}>{title}</Text>
        {description === undefined ? (
          <Text style={Typography.subtitle2}> </Text>
        ) : (
          <RichText text={wrapWithParagraphIfNeeded(description)} stylesheet={descriptionStyles} />
        )}
      </View>
    </View>
  );
}

const descriptionStyles = StyleSheet.create({
  p: Typography.subtitle2,
  strong: { ...Typography.subtitle1, color: Colors.accentPrimary500 },
});

const styles = StyleSheet.create({
  rows: { marginHorizontal: MENU_MARGIN },
  row: { ...Styles.rowCenterItems, gap: vp(14), paddingHorizontal: vp(12), paddingVertical: vp(8) },
  highlighted: {
    marginVertical: vp(6),
    paddingVertical: vp(12),
    borderRadius: 16,
    backgroundColor: Colors.highlightPrimary50,
  },
  texts: { flex: 1, gap: vp(2) },
});
