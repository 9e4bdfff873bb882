import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../../', import.meta.url));

/** How app code finds its modules outside Metro: as a browser build would. */
export const resolve = {
  alias: [
    { find: /^@\//, replacement: `${root}src/` },
    { find: /^react-native$/, replacement: 'react-native-web' },
    // The builds that Node would choose ask for the phones' own react-native.
    {
      find: /^react-native-(svg|safe-area-context|screens)$/,
      replacement: `${root}node_modules/react-native-$1/lib/module/index.js`,
    },
    {
      find: '@react-native/assets-registry/registry',
      replacement: 'react-native-web/dist/modules/AssetRegistry',
    },
    // The whole package starts the tools of its bundler; modules need its core alone.
    { find: /^expo$/, replacement: 'expo-modules-core' },
    { find: /^expo-constants$/, replacement: `${root}scripts/testing/expoConstants.ts` },
  ],
  extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
};
