import { createContext, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface TabItem {
  label: string;
  key?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: (index: number) => void;
  /** Shown in the bar, but has no page. */
  ignore?: boolean;
}

export const tabKey = ({ key, label }: TabItem): string => key ?? label;

export type ChangeIndex = (index: number, previousIndex: number) => void;

interface TabBarContextValue {
  initialIndex: number;
  asCarousel: boolean;
  pageWidth: number;
  items: TabItem[];
  ignoredItems: TabItem[];
  itemsCount: number;
  /** The selected index, on the UI thread. */
  currentPage: SharedValue<number>;
  /** Follows `currentPage` with the indicator's animation. */
  targetPage: SharedValue<number>;
  containerWidth: number;
  /** May be called on either thread. */
  setCurrentIndex: (index: number) => void;
}

export const TabBarContext = createContext<TabBarContextValue | undefined>(undefined);

export function useTabBar(): TabBarContextValue {
  const tabBar = useContext(TabBarContext);
  if (!tabBar) throw new Error('Tabs stand inside a TabController');
  return tabBar;
}
