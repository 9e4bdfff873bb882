import { StyleSheet, View } from 'react-native';
import {
  BUNDLE_TITLE_TEMPLATE_1,
  BUNDLE_TITLE_TEMPLATE_2,
  BUNDLE_TITLE_TEMPLATE_6,
} from '@/api/parsers/bundles/bundleTitleTemplates';
import { selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts } from '@/cart/bundles/addableBundles';
import { selectBundleIdBySku, selectBundleRewardBySku } from '@/cart/bundles/bundleSelectors';
import { useAppSelector } from '@/state/access';
import { Colors, vp } from '@/ui/theme';
import { BundleHeadingContainer } from '../../bundles/BundleHeadingContainer';
import { useBundleActivations } from '../../bundles/bundleHooks';
import { BundleSaveMoreContainer } from '../../bundles/BundleSaveMoreContainer';
import { BundleTitleContainer } from '../../bundles/BundleTitleContainer';
import { type BundleProductProps, BuyAllBundle } from './BuyAllBundle';

/** The deal of a product on its page, as long as it is active or can be taken. */
export function BundleDetailsContainer({ sku, onPressProduct }: BundleProductProps) {
  const bundleId = useAppSelector((state) => selectBundleIdBySku(state, sku));
  const reward = useAppSelector((state) => selectBundleRewardBySku(state, sku));
  const isAddable = useAppSelector(
    (state) => selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts(state, bundleId) > 0,
  );
  const isActive = useBundleActivations(bundleId) > 0;
  if (!reward || !(isAddable || isActive)) return null;

  const renderBody = () => {
    switch (reward.type) {
      case BUNDLE_TITLE_TEMPLATE_1:
      case BUNDLE_TITLE_TEMPLATE_2:
        return <BundleTitleContainer bundleId={bundleId} />;
      case BUNDLE_TITLE_TEMPLATE_6:
        return <BundleSaveMoreContainer bundleId={bundleId} />;
      default:
        return <BuyAllBundle {...{ sku, bundleId, reward, onPressProduct }} />;
    }
  };

  return (
    <View style={[styles.panel, isActive && styles.activePanel]}>
      <BundleHeadingContainer
        bundleId={bundleId}
        disableInteraction={reward.type !== BUNDLE_TITLE_TEMPLATE_6}
      />
      {renderBody()}
    </View>
  );
}

const styles = StyleSheet.create({
  activePanel: { backgroundColor: Colors.supportPrimary50 },
  panel: {
    gap: vp(8),
    marginHorizontal: vp(8),
    marginBottom: vp(16),
    padding: vp(14),
    borderRadius: vp(25),
    backgroundColor: Colors.champagne,
  },
});
