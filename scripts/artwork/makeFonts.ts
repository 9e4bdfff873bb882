import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import subsetFont from 'subset-font';
import { renameFont } from './renameFont.ts';

// Run by hand when a text needs a character that is missing here; its output is committed.

const FOLDER = 'src/assets/fonts';

const range = (first: number, last: number) =>
  String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));

/** Portuguese, Spanish and English, with the signs that prices and punctuation need. */
const CHARACTERS = [range(0x20, 0x7e), range(0xa0, 0xff), 'ŒœŸ–—‘’‚“”„•…€™−←→'].join('');

const inter = (weight: number) =>
  readFileSync(`node_modules/@fontsource/inter/files/inter-latin-${weight}-normal.woff2`);

/** A variable font; each face is an instance with fixed width, weight and roundness. */
const roundedSource = readFileSync(
  'node_modules/@fontsource-variable/google-sans-flex/files/google-sans-flex-latin-full-normal.woff2',
);
const ROUNDED_COPYRIGHT = 'Copyright 2015 Google LLC. All Rights Reserved.';
const rounded = (wght: number, wdth = 100, opsz = 17) => ({
  wght,
  wdth,
  opsz,
  ROND: 100,
  GRAD: 0,
  slnt: 0,
});

const faces: Record<string, { source: Buffer; variationAxes?: Record<string, number> }> = {
  'Inter-Light': { source: inter(300) },
  'Inter-Regular': { source: inter(400) },
  'Inter-Medium': { source: inter(500) },
  'Inter-SemiBold': { source: inter(600) },
  'Inter-Bold': { source: inter(700) },
  'Inter-ExtraBold': { source: inter(800) },
  'Rounded-Regular': { source: roundedSource, variationAxes: rounded(400) },
  'Rounded-Medium': { source: roundedSource, variationAxes: rounded(500) },
  'Rounded-Bold': { source: roundedSource, variationAxes: rounded(700) },
  'Rounded-BoldCondensed': { source: roundedSource, variationAxes: rounded(750, 78, 28) },
};

mkdirSync(FOLDER, { recursive: true });
for (const [name, { source, variationAxes }] of Object.entries(faces)) {
  // TrueType for the phones; WOFF2, half the size, for the browser.
  const cut = (targetFormat: 'truetype' | 'woff2') =>
    subsetFont(source, CHARACTERS, { targetFormat, variationAxes });
  const [family = '', style = ''] = name.split('-');
  const trueType = await cut('truetype');
  writeFileSync(
    `${FOLDER}/${name}.ttf`,
    variationAxes ? renameFont(trueType, `Tovu ${family}`, style, ROUNDED_COPYRIGHT) : trueType,
  );
  writeFileSync(`${FOLDER}/${name}.woff2`, await cut('woff2'));
}
