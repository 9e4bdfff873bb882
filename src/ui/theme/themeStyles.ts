import type { TextStyle, ViewStyle } from 'react-native';
import { Colors } from './colors';
import { FontFamilies } from './fontFamilies';
import { Typography } from './typography';
import { vp } from './vp';

/** Styles that several screens share; two entries are plain colours. */
export const ThemeStyles = {
  dialogContainer: { borderRadius: 16 },
  modalButton: { borderRadius: 16 },
  signOutModalIconColor: Colors.white,
  saveAddressEditIconColor: Colors.accentPrimary600,
  homeContentErrorBannerContainer: { backgroundColor: Colors.backgroundPrimary50 },
  homeContentErrorBannerTitle: Typography.hero2,
  homeContentErrorBannerText: Typography.body3,
  bundleDetailsActiveContainer: { backgroundColor: Colors.supportPrimary50 },
  badge: { color: Colors.accentPrimary600, fontFamily: FontFamilies.PRAKTIKA_REGULAR },
  badgeBold: { color: Colors.accentPrimary600, fontFamily: FontFamilies.INTER_EXTRA_BOLD },
  textInput: Typography.body3,
  modalCloseIcon: { color: Colors.accentSecondary10 },
  smallTagText: {
    ...Typography.label1,
    fontSize: vp(9),
    lineHeight: vp(10.89),
    letterSpacing: -0.05,
  },
  categoryRoundCardText: { ...Typography.titleSmall2, color: Colors.supportSecondary700 },
} satisfies Record<string, string | ViewStyle | TextStyle>;
