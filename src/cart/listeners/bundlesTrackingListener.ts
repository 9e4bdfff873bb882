/*
 * Reports bundles to analytics after `setActivatedBundles` has changed how often they are
 * activated. The listener compares the state before the action with the state after it, picks the
 * bundles that are active with another count, and makes one call for each.
 */
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import { createAppListener } from '@/state/access';
import { LOG } from '@/state/log/logger';
import type { ActivatedBundles } from '../bundles/bundleRecords';
import {
  selectActivatedBundleQuantityByBundleId,
  selectActivatedBundles,
  selectBundleRewardTitleByBundleId,
  selectBundleUserSegmentsByBundleId,
} from '../bundles/bundleSelectors';
import { setActivatedBundles } from '../bundles/bundlesSlice';

/** Tells analytics of bundles that the customer has earned. */
export const bundlesTrackingListener = createAppListener();

/** The active bundles whose activation count has changed. */
export const getNewActiveBundleIds = (before: ActivatedBundles, after: ActivatedBundles) =>
  Object.keys(after).filter((id) => {
    // A bundle that was not there before counts as changed. One that has dropped to 0 is left out,
    // so losing a bundle is not reported, but going from 2 to 1 is.
    const quantity = after[id]?.quantity;
    return quantity && quantity !== before[id]?.quantity;
  });

bundlesTrackingListener.startListening({
  actionCreator: setActivatedBundles,
  effect: ({ type }, { getState, getOriginalState }) => {
    // `getOriginalState` may only be called synchronously, before the effect awaits anything;
    // Redux Toolkit throws otherwise.
    const [before, after] = [getOriginalState(), getState()];
    const bundleIds = getNewActiveBundleIds(
      selectActivatedBundles(before),
      selectActivatedBundles(after),
    );
    if (!bundleIds.length) return;
    LOG.info(`${type}: track activated bundle changes with analytics services`);
    for (const bundleId of bundleIds) {
      // The title from before the action wins. A bundle without one there takes the later title,
      // and with neither its type is sent as undefined.
      const { titleTemplate } =
        selectBundleRewardTitleByBundleId(before, bundleId) ??
        selectBundleRewardTitleByBundleId(after, bundleId) ??
        {};
      const segments = selectBundleUserSegmentsByBundleId(after, bundleId) ?? [];
      // Holds for a change in either direction, as long as the bundle was active before. With
      // other title templates, each change is reported as a newly triggered bundle.
      const hasGrown =
        titleTemplate === BUNDLE_TITLE_TEMPLATE_6 &&
        selectActivatedBundleQuantityByBundleId(before, bundleId) > 0;
      const { trackIncreasedBundleSize, trackBundleTriggered } = AnalyticsService;
      (hasGrown ? trackIncreasedBundleSize : trackBundleTriggered)({
        'Bundle ID': [bundleId],
        'Bundle Type': [titleTemplate],
        'User Segment Targeted': segments.map((segment) => segment?.name),
      });
    }
  },
});
