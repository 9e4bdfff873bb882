import { FontDisplay, type FontFamilyDefinition, loadAsync } from 'expo-font';
import { FontFamilies } from './fontFamilies';
import * as files from './fontFiles';

/** A family's files by weight: 400 is its default, and `<strong>` text requests 800. */
type Faces = [weight: number, file: number][];

function family(fontFamily: string, ...faces: Faces): FontFamilyDefinition {
  return {
    fontFamily,
    fontDefinitions: faces.map(([weight, path]) => ({ path, weight, display: FontDisplay.SWAP })),
  };
}

const strongInter: Faces[number] = [800, files.interExtraBold];
const strongRounded: Faces[number] = [800, files.roundedBold];

const families = [
  family(FontFamilies.INTER_LIGHT, [400, files.interLight], strongInter),
  family(FontFamilies.INTER_REGULAR, [400, files.interRegular], strongInter),
  family(FontFamilies.INTER_MEDIUM, [400, files.interMedium], strongInter),
  family(FontFamilies.INTER_SEMIBOLD, [400, files.interSemiBold], strongInter),
  family(FontFamilies.INTER_BOLD, [400, files.interBold], strongInter),
  family(FontFamilies.INTER_EXTRA_BOLD, [400, files.interExtraBold]),
  family(FontFamilies.PRAKTIKA_REGULAR, [400, files.roundedRegular], strongRounded),
  family(FontFamilies.PRAKTIKA_MEDIUM, [400, files.roundedMedium], strongRounded),
  family(FontFamilies.PRAKTIKA_BOLD, [400, files.roundedBold]),
  family(FontFamilies.PRAKTIKA_BOLD_CONDENSED, [400, files.roundedBoldCondensed]),
  family(FontFamilies.PLATFORM_REGULAR, [400, files.roundedRegular], strongRounded),
  family(FontFamilies.PLATFORM_MEDIUM, [400, files.roundedMedium], strongRounded),
  ...(files.SYSTEM_FACE
    ? [
        family(
          files.SYSTEM_FACE,
          [400, files.interRegular],
          [500, files.interMedium],
          [700, files.interBold],
        ),
      ]
    : []),
];

/**
 * Registers the app's fonts. Phones do not re-render text when its font arrives late, so they wait
 * for this before the first render; the browser shows a fallback meanwhile. A font that fails to
 * load is replaced by the system font.
 */
export async function loadFonts(): Promise<void> {
  await Promise.allSettled(families.map((definition) => loadAsync([definition])));
}
