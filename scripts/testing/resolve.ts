import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../../', import.meta.url));

/** How app code finds its modules outside Metro: as a browser build would. */
export const resolve = {
  alias: [
    { find: /^@\//, replacement: `${root}src/` },
    { find: /^react-native$/, replacement: 'react-native-web' },
    { find: /^expo-constants$/, replacement: `${root}scripts/testing/expoConstants.ts` },
  ],
  extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
};
