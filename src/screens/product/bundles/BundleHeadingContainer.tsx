import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { selectBundleRewardByBundleId } from '@/cart/bundles/bundleSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { generateTestID, Icon, IconButton } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { deactivateBundle } from './bundleChanges';
import { useBundleActivations, useCartChange } from './bundleHooks';

interface BundleHeadingContainerProps {
  bundleId: string;
  /** Leaves out the button that gives the deal up. */
  disableInteraction?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** "Active deal", shown while the bundle is active. */
export function BundleHeadingContainer({
  bundleId,
  disableInteraction,
  containerStyle,
  textStyle,
}: BundleHeadingContainerProps) {
  const t = useText();
  const isActive = useBundleActivations(bundleId) > 0;
  const exists = useAppSelector((state) => Boolean(selectBundleRewardByBundleId(state, bundleId)));
  const deactivate = useCartChange(deactivateBundle(bundleId));
  if (!isActive || !exists) return null;
  return (
    <View style={[styles.row, containerStyle]}>
      <Text {...generateTestID('bundle-activation-title')} style={[styles.title, textStyle]}>
        {t('Active deal')}
      </Text>
      <Icon name="deals" size={vp(12)} color={Colors.accentPrimary600} />
      {!disableInteraction && (
        <IconButton
          iconName="close-small"
          accessibilityLabel={t('Remove deal')}
          hitSlop={10}
          containerStyles={styles.close}
          onPress={deactivate}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, gap: vp(6) },
  title: { ...Typography.destac, color: Colors.accentPrimary600 },
  close: { marginLeft: 'auto' },
});
