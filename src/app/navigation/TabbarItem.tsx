import type { BottomTabBarProps, BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { TABBAR_HEIGHT } from '@/navigation/tabBarLayout';
import { MEDIUM_BORDER_RADIUS } from '@/platform/constants';
import { Touchable, generateTestID, trigger } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const trackers: Partial<Record<string, () => void>> = {
  HomeStack: AnalyticsService.trackHomeIconClicked,
  Explore: AnalyticsService.trackDiscoveryIconClicked,
  OrdersStack: AnalyticsService.trackOrderIconClicked,
  User: AnalyticsService.trackUserIconClicked,
};

export const getStatusNavBarPressed = (tab: string): void => trackers[tab]?.();

export interface TabbarItemProps {
  route: BottomTabBarProps['state']['routes'][number];
  options: BottomTabNavigationOptions;
  navigation: BottomTabBarProps['navigation'];
  isFocused: boolean;
  color: string;
  badge?: ReactNode;
  /** The badge's meaning for screen readers. */
  badgeLabel?: string;
}

export function TabbarItem({
  route,
  options: { tabBarIcon, tabBarLabel },
  navigation,
  isFocused,
  color,
  badge,
  badgeLabel,
}: TabbarItemProps) {
  const label = String(tabBarLabel);

  const press = () => {
    const event = navigation.emit({
      type: 'tabPress',
      target: route.key,
      canPreventDefault: true,
    });
    if (isFocused || event.defaultPrevented) return;
    trigger('selection');
    getStatusNavBarPressed(route.name);
    navigation.navigate(route.name, undefined, { merge: true });
  };

  return (
    <View {...generateTestID('tab-bar')} style={Styles.flex1}>
      <Touchable
        activeOpacity={1}
        role="tab"
        aria-selected={isFocused}
        {...generateTestID(`nav-tab-bar-item-${route.name}`)}
        accessibilityLabel={badgeLabel ? `${label}, ${badgeLabel}` : label}
        onPress={press}
        style={styles.tab}
      >
        {badge}
        {tabBarIcon?.({ focused: isFocused, color, size: vp(25) })}
        <Text
          {...generateTestID(`nav-tab-bar-item-label-${route.name}`)}
          numberOfLines={1}
          style={[Typography.support, styles.label, { color }]}
        >
          {label}
        </Text>
        <View
          style={[styles.indicator, { borderTopColor: isFocused ? color : Colors.transparent }]}
        />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: {
    ...Styles.centerContent,
    height: TABBAR_HEIGHT,
    borderRadius: MEDIUM_BORDER_RADIUS,
  },
  label: { marginTop: vp(6) },
  indicator: { width: vp(8), marginTop: 2, borderTopWidth: 1 },
});
