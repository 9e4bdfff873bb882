import { StyleSheet, type TextStyle } from 'react-native';
import { Colors } from './colors';
import { FontFamilies } from './fontFamilies';
import { vp } from './vp';

function text(
  fontFamily: string,
  size: number,
  lineHeight: number,
  color: string = Colors.supportPrimary300,
) {
  return {
    fontFamily,
    textAlign: 'left',
    fontSize: vp(size),
    lineHeight: vp(lineHeight),
    color,
  } satisfies TextStyle;
}

/** A label is a shade darker than running text. */
function labelText(fontFamily: string, size: number, lineHeight: number) {
  return text(fontFamily, size, lineHeight, Colors.supportPrimary400);
}

/** The system font; sets neither colour nor alignment. */
function system(size: number, lineHeight: number) {
  return {
    fontFamily: 'System',
    fontWeight: '500',
    fontSize: vp(size),
    lineHeight: vp(lineHeight),
  } satisfies TextStyle;
}

export const TypographyBase = {
  hero1: text(FontFamilies.PRAKTIKA_BOLD_CONDENSED, 24, 29),
  hero132: text(FontFamilies.PRAKTIKA_BOLD_CONDENSED, 32, 39),
  hero2: text(FontFamilies.PRAKTIKA_BOLD, 20, 24),
  hero3: text(FontFamilies.PRAKTIKA_BOLD, 18, 22),
  hero316: text(FontFamilies.PRAKTIKA_BOLD, 16, 19),
  h1: text(FontFamilies.PRAKTIKA_BOLD, 18, 22),
  title1: text(FontFamilies.INTER_SEMIBOLD, 18, 22),
  h2: text(FontFamilies.PRAKTIKA_MEDIUM, 16, 19),
  title2: text(FontFamilies.INTER_REGULAR, 16, 19),
  h3: text(FontFamilies.PRAKTIKA_REGULAR, 16, 19),
  h320: text(FontFamilies.PRAKTIKA_REGULAR, 20, 24),
  h4: text(FontFamilies.PRAKTIKA_BOLD, 17, 20),
  button: { ...text(FontFamilies.PRAKTIKA_BOLD, 16, 19), textTransform: 'uppercase' },
  button1: text(FontFamilies.PRAKTIKA_BOLD, 16, 19),
  button112: text(FontFamilies.PRAKTIKA_BOLD, 12, 15),
  body1: text(FontFamilies.INTER_SEMIBOLD, 16, 19),
  body2: text(FontFamilies.INTER_MEDIUM, 16, 19),
  body213: text(FontFamilies.INTER_MEDIUM, 13, 17),
  body3: text(FontFamilies.INTER_REGULAR, 16, 19),
  body315: text(FontFamilies.INTER_REGULAR, 14, 19),
  body4: text(FontFamilies.INTER_SEMIBOLD, 14, 17),
  body5: text(FontFamilies.INTER_REGULAR, 17, 20),
  discount2: { ...text(FontFamilies.INTER_BOLD, 17, 20), textDecorationLine: 'line-through' },
  discount: { ...text(FontFamilies.INTER_REGULAR, 16, 19), textDecorationLine: 'line-through' },
  discount1: { ...text(FontFamilies.INTER_SEMIBOLD, 14, 17), textDecorationLine: 'line-through' },
  discountSmall: {
    ...text(FontFamilies.INTER_SEMIBOLD, 12, 15),
    textDecorationLine: 'line-through',
  },
  titleSmall1: text(FontFamilies.PRAKTIKA_MEDIUM, 16, 19),
  destac: { ...text(FontFamilies.PRAKTIKA_BOLD, 14, 17), textTransform: 'uppercase' },
  subtitle1: text(FontFamilies.INTER_BOLD, 14, 17),
  subtitle113: text(FontFamilies.INTER_BOLD, 13, 17),
  subtitle116: text(FontFamilies.INTER_BOLD, 16, 19),
  subtitle2: text(FontFamilies.INTER_REGULAR, 14, 17),
  subtitle3: text(FontFamilies.INTER_MEDIUM, 14, 17),
  titleSmall2: text(FontFamilies.PRAKTIKA_MEDIUM, 14, 17),
  label1: labelText(FontFamilies.INTER_SEMIBOLD, 12, 15),
  label111: labelText(FontFamilies.INTER_SEMIBOLD, 11, 12),
  label113: labelText(FontFamilies.INTER_SEMIBOLD, 13, 15),
  label115: labelText(FontFamilies.INTER_SEMIBOLD, 15, 19),
  label116: labelText(FontFamilies.INTER_SEMIBOLD, 16, 19),
  label2: text(FontFamilies.INTER_MEDIUM, 12, 15),
  support: text(FontFamilies.INTER_MEDIUM, 10, 12),
  system1: system(14, 20),
  system112: system(12, 16),
  system115: system(15, 20),
  system116: system(14, 20),
  system124: system(24, 28),
} satisfies Record<string, TextStyle>;

export const Typography = StyleSheet.create({
  boldButtonsText: { ...TypographyBase.body1, fontFamily: FontFamilies.INTER_BOLD },
  regularMiddleText: { ...TypographyBase.titleSmall2, fontFamily: FontFamilies.INTER_SEMIBOLD },
  boldText: { ...TypographyBase.label1, fontFamily: FontFamilies.INTER_BOLD },
  numbers1: {
    ...TypographyBase.hero1,
    fontFamily: FontFamilies.INTER_EXTRA_BOLD,
    color: Colors.accentSecondary300,
  },
  phoneNumber: {
    ...TypographyBase.hero1,
    fontFamily: FontFamilies.INTER_EXTRA_BOLD,
    fontSize: vp(26),
    letterSpacing: 0.6,
    color: Colors.accentSecondary300,
  },
  ...TypographyBase,
});
