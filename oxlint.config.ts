import { type OxlintOverride, defineConfig } from 'oxlint';

/** A folder of `src` uses those before it. Types may travel the other way. */
const folders = [
  'platform',
  'state',
  'i18n',
  'ui',
  'api',
  'catalog',
  'cart',
  'checkout',
  'session',
  'navigation',
  'screens',
  'app',
];

const folderRules = folders.slice(0, -1).map((folder, index): OxlintOverride => ({
  files: [`src/${folder}/**`],
  // The store joins what the features bring; tests may build it.
  excludeFiles: ['src/state/store.ts', '**/*.test.*'],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: folders.slice(index + 1).map((later) => `@/${later}/*`),
            message: `src/${folder} comes before that folder; see ARCHITECTURE.md.`,
            allowTypeImports: true,
          },
        ],
      },
    ],
  },
}));

export default defineConfig({
  plugins: ['typescript', 'unicorn', 'oxc', 'import', 'react', 'promise', 'vitest'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'react/react-in-jsx-scope': 'off',
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': 'error',
    'typescript/no-explicit-any': 'error',
    'typescript/no-non-null-assertion': 'error',
    // Listeners take their API apart, whose functions need no `this`.
    'typescript/unbound-method': 'off',
    'typescript/consistent-type-imports': 'error',
    'no-console': 'error',
    eqeqeq: ['error', 'always', { null: 'ignore' }],
  },
  overrides: [
    { files: ['server/**', 'scripts/**', 'e2e/**'], rules: { 'no-console': 'off' } },
    // Journeys are tests that bring a server and a browser along, which these rules do not know.
    {
      files: ['e2e/**'],
      rules: { 'no-empty-pattern': 'off', 'vitest/no-standalone-expect': 'off' },
    },
    ...folderRules,
  ],
  ignorePatterns: ['dist', '**/*.generated.ts'],
});
