import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { AfterAnimationFrame } from '../../layout/AfterAnimationFrame';
import { TabsWithHeader, type TabsWithHeaderProps } from '../../tabs/withHeader/TabsWithHeader';
import { Colors } from '../../theme/colors';
import { vp } from '../../theme/vp';

export interface TabListConfig<Item> extends Pick<TabsWithHeaderProps<Item>, 'tabStyle'> {
  isTabList?: boolean;
  /** On an iPhone, the body can be dragged down only while this is true. */
  isTabHeaderAtTop?: boolean;
  tabHeader?: TabsWithHeaderProps<Item>['header'];
  tabs?: TabsWithHeaderProps<Item>['tabs'];
  TabFooter?: TabsWithHeaderProps<Item>['Footer'];
  minHeaderHeight?: number | string;
}

interface SheetTabsProps<Item> extends TabListConfig<Item> {
  tabs: TabsWithHeaderProps<Item>['tabs'];
  contentOffset: SharedValue<number>;
}

export function SheetTabs<Item>({
  tabHeader,
  tabs,
  TabFooter,
  tabStyle,
  minHeaderHeight,
  contentOffset,
}: SheetTabsProps<Item>) {
  return (
    <>
      <View style={styles.band} />
      <AfterAnimationFrame>
        <TabsWithHeader
          header={tabHeader}
          tabs={tabs}
          Footer={TabFooter}
          style={styles.tabs}
          tabStyle={tabStyle}
          minHeaderHeight={Number(minHeaderHeight) || 0}
          contentOffset={contentOffset}
        />
      </AfterAnimationFrame>
    </>
  );
}

const styles = StyleSheet.create({
  // A picture in the tab header may reach up under the sheet's floating header.
  tabs: { overflow: 'visible' },
  band: { height: vp(65), backgroundColor: Colors.white, pointerEvents: 'none' },
});
