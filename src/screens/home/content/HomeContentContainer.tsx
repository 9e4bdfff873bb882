import { View } from 'react-native';
import { SPONSORED_LANES_PER_TYPE } from '@/catalog/sponsored/hasSponsoredProducts';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { useIsBack } from '@/platform/device/appState';
import { WidgetsList, type WidgetsListProps } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { AfterInteractions } from '@/ui';
import { Styles } from '@/ui/theme';
import { HomeDialogs } from '../notices/HomeDialogs';
import { useHomeNotice } from '../notices/useHomeNotice';
import { HomePlaceholders } from './HomePlaceholders';
import { useEtaRefresh, usePullToRefresh } from './homeRefresh';
import { useFeedLoading } from './useFeedLoading';
import { useFeedRows } from './useFeedRows';
import { useOpenHomeProduct } from './useOpenHomeProduct';
import { useTrackHomeViewed } from './useTrackHomeViewed';

const DIALOGS_DELAY_MS = 2000;

/** The home's feed with its skeleton, notices and dialogs. */
export function HomeContentContainer(feed: Pick<WidgetsListProps, 'ref' | 'topBackgroundColor'>) {
  const t = useText();
  const { refreshing, onRefresh } = usePullToRefresh();
  const { isFeedLoading, onLoadEnd } = useFeedLoading();
  const isLoading = isFeedLoading && !refreshing;
  const isBack = useIsBack();
  const isCovered = () => isFeedLoading || refreshing;
  // Whoever returns after hours gets the new programme and no warning about rain that is over. Only the
  // cards of a row stay in their places.
  const mayChange = () => isCovered() || isBack();
  const data = useFeedRows(isFeedLoading, mayChange);
  const { header, floatingNotice } = useHomeNotice(mayChange);
  const hubId = useAppSelector(selectHubId);
  const openProduct = useOpenHomeProduct();
  useEtaRefresh();
  useTrackHomeViewed();

  return (
    <View style={Styles.flex1}>
      <WidgetsList
        // Another store's home starts at its top.
        key={hubId}
        {...feed}
        data={data}
        onProductPress={openProduct}
        isLoading={isLoading}
        isCovered={isCovered}
        onLoadEnd={onLoadEnd}
        refreshing={refreshing}
        onRefresh={onRefresh}
        topSortEnabled
        topSortSwimlaneLimit={SPONSORED_LANES_PER_TYPE}
        expandText={t('See All')}
        contentContainerStyle={ScreenStyles.tabBarBottomScreenPadding}
        listHeaderComponent={header}
      />
      {floatingNotice}
      {isLoading && <HomePlaceholders />}
      <AfterInteractions delayMs={DIALOGS_DELAY_MS}>
        <HomeDialogs />
      </AfterInteractions>
    </View>
  );
}
