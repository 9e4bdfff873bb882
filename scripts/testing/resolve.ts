import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../../', import.meta.url));

/** Module resolution for Vite that matches Metro's for the browser. */
export const resolve = {
  alias: [
    { find: /^@\//, replacement: `${root}src/` },
    { find: /^react-native$/, replacement: 'react-native-web' },
    // Their CommonJS builds would require the real react-native and bypass the alias.
    {
      find: /^react-native-(svg|safe-area-context|screens)$/,
      replacement: `${root}node_modules/react-native-$1/lib/module/index.js`,
    },
    {
      find: '@react-native/assets-registry/registry',
      replacement: 'react-native-web/dist/modules/AssetRegistry',
    },
    // Importing `expo` starts Metro's runtime; modules need only its core.
    { find: /^expo$/, replacement: 'expo-modules-core' },
  ],
  extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
};
