import { FontDisplay, type FontFamilyDefinition, loadAsync } from 'expo-font';
import * as files from './fontFiles';
import { FontFamilies } from './fontFamilies';

/** A face, and the heavier one that stands in for it where a text is marked as strong. */
function family(fontFamily: string, face: number, strongFace?: number): FontFamilyDefinition {
  const definition = (path: number, weight: number) => ({
    path,
    weight,
    display: FontDisplay.SWAP,
  });
  return {
    fontFamily,
    fontDefinitions: [definition(face, 400), ...(strongFace ? [definition(strongFace, 800)] : [])],
  };
}

const families = [
  family(FontFamilies.INTER_LIGHT, files.interLight, files.interExtraBold),
  family(FontFamilies.INTER_REGULAR, files.interRegular, files.interExtraBold),
  family(FontFamilies.INTER_MEDIUM, files.interMedium, files.interExtraBold),
  family(FontFamilies.INTER_SEMIBOLD, files.interSemiBold, files.interExtraBold),
  family(FontFamilies.INTER_BOLD, files.interBold, files.interExtraBold),
  family(FontFamilies.INTER_EXTRA_BOLD, files.interExtraBold),
  family(FontFamilies.PRAKTIKA_REGULAR, files.roundedRegular, files.roundedBold),
  family(FontFamilies.PRAKTIKA_MEDIUM, files.roundedMedium, files.roundedBold),
  family(FontFamilies.PRAKTIKA_BOLD, files.roundedBold),
  family(FontFamilies.PRAKTIKA_BOLD_CONDENSED, files.roundedBoldCondensed),
  family(FontFamilies.PLATFORM_REGULAR, files.roundedRegular, files.roundedBold),
  family(FontFamilies.PLATFORM_MEDIUM, files.roundedMedium, files.roundedBold),
];

/**
 * Registers the app's faces. Phones never redraw a text whose face comes late, so they wait for
 * this before the first one; the browser shows its own face meanwhile. A face that cannot be
 * loaded leaves the platform's in its place.
 */
export async function loadFonts(): Promise<void> {
  await Promise.allSettled(families.map((definition) => loadAsync([definition])));
}
