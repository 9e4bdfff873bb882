const { readFileSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { readSettings, requireVariables } = require('./config/readSettings.ts');

const config = getDefaultConfig(__dirname);

// Expo compiles the variables of this prefix into the bundle, so an update brings its settings along.
process.env.EXPO_PUBLIC_BUILD_SETTINGS = JSON.stringify(readSettings());

// Metro reuses what it has compiled, and does not know that Babel depends on these files too.
config.cacheVersion = [
  'babel.config.cjs',
  'scripts/messages/plugin.ts',
  'scripts/messages/syntax.ts',
  'src/i18n/messages/codes.json',
]
  .map((file) => readFileSync(path.join(__dirname, file), 'utf8'))
  .join();

// Metro bundles all that a package exports, so these are narrowed to the part that the app needs.
const NARROWED = new Map([
  // Messages are compiled by a Babel plugin.
  ['@formatjs/icu-messageformat-parser', '@formatjs/icu-messageformat-parser/no-parser.js'],
  // Apollo reads and prints documents; it never builds, validates or executes a schema.
  ['graphql', 'graphql/language'],
]);

// What the browser's production build holds without ever running it.
const UNUSED_IN_BROWSER = [
  // Only development compares the versions.
  'react-native-reanimated/scripts/validate-worklets-version.js',
  // Finds phone numbers in longer texts.
  'libphonenumber-js/es6/PhoneNumberMatcher.js',
].map((file) => path.join('node_modules', file));

// What `react-native-web` leaves out of a phone's behaviour. A replacement may import the original.
const WEB_REPLACEMENTS = Object.entries({
  'exports/ScrollView/ScrollViewBase.js': 'scrolling/ScrollViewBase.tsx',
  'exports/Text/index.js': 'browser/text/Text.tsx',
  'exports/StatusBar/index.js': 'browser/system/StatusBar.ts',
  'modules/createDOMProps/index.js': 'browser/createDOMProps.ts',
  'modules/useElementLayout/index.js': 'browser/useElementLayout.ts',
  'vendor/react-native/VirtualizedList/index.js': 'scrolling/VirtualizedList.ts',
}).map(([original, replacement]) => ({
  original: path.join('react-native-web/dist', original),
  filePath: path.join(__dirname, 'src/platform', replacement),
}));

config.resolver.resolveRequest = (context, name, platform) => {
  const request = NARROWED.get(name) ?? name;
  // The Redux Toolkit both imports and requires it, and would get a copy for each.
  const isESMImport = context.isESMImport || name === 'immer';
  const resolved = context.resolveRequest({ ...context, isESMImport }, request, platform);
  if (
    platform === 'web' &&
    !context.dev &&
    UNUSED_IN_BROWSER.some((file) => resolved.filePath?.endsWith(file))
  ) {
    return { type: 'empty' };
  }
  const { filePath } =
    WEB_REPLACEMENTS.find(({ original }) => resolved.filePath?.endsWith(original)) ?? {};
  return filePath && filePath !== context.originModulePath ? { ...resolved, filePath } : resolved;
};

// Modules are evaluated on first use, so that the first render does not wait for every screen.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entryPoints, target, ...rest) => {
  // Xcode and Gradle may bundle without the variables of the shell.
  if (!target.dev) requireVariables(['TOVU_ENV']);
  const { transform, ...options } = await getTransformOptions(entryPoints, target, ...rest);
  return { ...options, transform: { ...transform, inlineRequires: true } };
};

module.exports = config;
