import { StyleSheet } from 'react-native';
import { IS_ANDROID } from '@/platform/constants';
import { NAVIGATION_BAR_HEIGHT } from '@/platform/device/device';
import { vp } from '@/ui/theme';

export const TABBAR_HEIGHT = vp(60);
export const IOS_TABBAR_BOTTOM_OFFSET = vp(22);
export const ANDROID_TABBAR_OFFSET = vp(5);
export const TABBAR_BOTTOM_OFFSET = IS_ANDROID
  ? NAVIGATION_BAR_HEIGHT + ANDROID_TABBAR_OFFSET
  : IOS_TABBAR_BOTTOM_OFFSET;

/** How far above the bottom edge a toast clears the tab bar. */
export const TOAST_BOTTOM_OFFSET = TABBAR_BOTTOM_OFFSET + TABBAR_HEIGHT + vp(16);

export const ScreenStyles = StyleSheet.create({
  /** Lets a list's last rows scroll clear of the floating tab bar. */
  tabBarBottomScreenPadding: {
    paddingBottom: TABBAR_BOTTOM_OFFSET + TABBAR_HEIGHT + vp(22),
  },
  headerStyles: {
    height: vp(44),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
});
