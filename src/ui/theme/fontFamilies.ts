/** The font family names that `loadFonts` registers; the weight is part of the name. */
export const FontFamilies = {
  INTER_EXTRA_BOLD: 'Inter-ExtraBold',
  INTER_LIGHT: 'Inter-Light',
  PLATFORM_REGULAR: 'PlatformApp-Regular',
  PLATFORM_MEDIUM: 'PlatformApp-Medium',
  PRAKTIKA_BOLD: 'PraktikaRnd-Bold',
  PRAKTIKA_REGULAR: 'PraktikaRnd-Regular',
  INTER_SEMIBOLD: 'Inter-SemiBold',
  PRAKTIKA_MEDIUM: 'PraktikaRnd-Medium',
  PRAKTIKA_BOLD_CONDENSED: 'PraktikaRnd-BoldCnd',
  INTER_REGULAR: 'Inter-Regular',
  INTER_MEDIUM: 'Inter-Medium',
  INTER_BOLD: 'Inter-Bold',
} as const;
