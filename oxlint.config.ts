import { posix } from 'node:path';
import { type OxlintOverride, defineConfig } from 'oxlint';

const screens = [
  'product',
  'auth',
  'address',
  'account',
  'widgets',
  'browse',
  'cart',
  'checkout',
  'orders',
  'home',
];

/** A folder of `src` may import those before it. Types may travel the other way. */
const layers = [
  'lib',
  'platform',
  'state',
  'analytics',
  'i18n',
  'ui',
  'api',
  'catalog',
  'cart',
  'checkout',
  'orders',
  'session',
  'navigation',
  'analytics/providers',
  'analytics/engagement',
  ...screens.map((area) => `screens/${area}`),
  'app',
  'testing',
];

/** Packages with a native side or a vendor's service behind them. */
const sdks = [
  '@adyen/**',
  '@braze/**',
  '@datadog/**',
  '@react-native-*/**',
  'expo',
  'expo-*',
  '!expo-font',
  'jose',
  'leaflet',
  'lottie-*',
  'mixpanel-*',
  'react-dom',
  'react-native-appsflyer',
  'react-native-keyboard-controller',
  'react-native-maps',
  'react-native-web',
  'react-native-webview',
  'unleash-*',
];

const browserGlobals = [
  'window',
  'document',
  'navigator',
  'location',
  'history',
  'localStorage',
  'sessionStorage',
  'matchMedia',
];

/** What Node and browsers have, and the phones' engine lacks. See also tsconfig.native.json. */
const missingInHermes = [
  { property: 'toSorted', message: 'Hermes lacks it; sort a copy.' },
  ...[
    'Array.fromAsync',
    'RegExp.escape',
    'Symbol.dispose',
    'Symbol.asyncDispose',
    'Temporal',
    'Intl.DisplayNames',
    'Intl.DurationFormat',
    'Intl.ListFormat',
    'Intl.Locale',
    'Intl.RelativeTimeFormat',
    'Intl.Segmenter',
  ].map((name) => {
    const [object, property] = name.split('.');
    return { object, property, message: 'Hermes lacks it.' };
  }),
];

/** A relative import is spelled differently at each depth, so each depth has its own rule. */
const subfolders = ['', '/*', '/*/*', '/*/*/*', '/*/*/*/*'];

function importsOf(folder: string, from: string): string[] {
  const relative = posix.relative(from, folder).replace(/^(?!\.)/, './');
  return [`@/${folder}`, relative].flatMap((path) => [path, `${path}/**`]);
}

function layerRule(layer: string, from: string): OxlintOverride {
  const laterLayers = layers.slice(layers.indexOf(layer) + 1);
  const patterns = [
    {
      group: laterLayers.flatMap((later) => importsOf(later, from)),
      message: `src/${layer} comes before that folder; see ARCHITECTURE.md.`,
      allowTypeImports: true,
    },
    { group: ['../**/server/**', '../**/scripts/**'], message: 'The app ships without these.' },
    {
      group: ['@/ui/*/**', '!@/ui/theme'],
      message: 'Import the design system from @/ui and @/ui/theme.',
    },
  ];
  const outsidePlatform = {
    paths: [
      { name: 'react-native', importNames: ['Platform'], message: 'Use IS_ANDROID or IS_IOS.' },
      {
        name: 'react-native',
        importNames: [
          'Pressable',
          'TouchableHighlight',
          'TouchableOpacity',
          'TouchableWithoutFeedback',
        ],
        message: 'Use Touchable of @/ui.',
      },
      {
        name: '@react-navigation/native',
        importNames: ['RouteProp'],
        message: 'Use useRouteParams.',
      },
      {
        name: '@react-navigation/native-stack',
        importNames: ['NativeStackScreenProps'],
        message: 'Use useRouteParams and useNavigation.',
      },
      {
        name: '@react-navigation/bottom-tabs',
        importNames: ['BottomTabScreenProps'],
        message: 'Use useRouteParams and useNavigation.',
      },
    ],
    patterns: [...patterns, { group: sdks, message: 'Only src/platform imports an SDK.' }],
  };
  return {
    files: [`src/${from}/*`],
    excludeFiles: ['**/*.test.*'],
    rules:
      layer === 'platform'
        ? { 'no-restricted-imports': ['error', { patterns }] }
        : {
            'no-restricted-imports': ['error', outsidePlatform],
            'no-restricted-globals': [
              'error',
              { globals: browserGlobals, checkGlobalObject: true },
            ],
          },
  };
}

export default defineConfig({
  plugins: ['typescript', 'unicorn', 'oxc', 'import', 'react', 'promise', 'vitest'],
  jsPlugins: ['./scripts/lint/appRules.ts'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'react/forbid-component-props': [
      'error',
      {
        forbid: [{ propName: 'accessibilityRole', message: 'Use `role`.' }],
      },
    ],
    'react/react-in-jsx-scope': 'off',
    // A query of Testing Library throws when the text or the control is missing.
    'vitest/expect-expect': [
      'error',
      { assertFunctionNames: ['expect*', 'screen.findBy*', 'screen.getBy*'] },
    ],
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': 'error',
    'typescript/no-explicit-any': 'error',
    'typescript/no-non-null-assertion': 'error',
    // Redux listeners destructure their API object, whose methods do not use `this`.
    'typescript/unbound-method': 'off',
    'typescript/consistent-type-imports': 'error',
    'no-console': 'error',
    eqeqeq: ['error', 'always', { null: 'ignore' }],
  },
  overrides: [
    { files: ['server/**', 'scripts/**', 'e2e/**'], rules: { 'no-console': 'off' } },
    // These rules do not recognise the fixtures of `test.extend`.
    {
      files: ['e2e/**'],
      rules: { 'no-empty-pattern': 'off', 'vitest/no-standalone-expect': 'off' },
    },
    {
      files: ['src/**'],
      excludeFiles: ['**/*.test.*', 'src/testing/**'],
      rules: { 'no-restricted-properties': ['error', ...missingInHermes] },
    },
    {
      files: ['src/**'],
      excludeFiles: ['**/*.test.*', 'src/platform/**', 'src/testing/**'],
      rules: { 'app/no-step-after-response': 'error' },
    },
    {
      files: ['src/**'],
      excludeFiles: ['**/*.test.*', 'src/i18n/**', 'src/testing/**'],
      rules: { 'app/no-current-intl-in-render': 'error' },
    },
    ...layers
      .slice(0, -1)
      .flatMap((layer) => subfolders.map((sub) => layerRule(layer, layer + sub))),
  ],
  ignorePatterns: ['dist', '**/*.generated.ts'],
});
