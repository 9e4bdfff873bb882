import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: {
    alias: [
      { find: /^@\//, replacement: new URL('./src/', import.meta.url).pathname },
      { find: /^react-native$/, replacement: 'react-native-web' },
      {
        find: /^expo-constants$/,
        replacement: new URL('./scripts/testing/expoConstants.ts', import.meta.url).pathname,
      },
    ],
    extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
  },
  define: { __DEV__: 'true' },
  test: {
    include: ['{src,server,scripts}/**/*.test.{ts,tsx}'],
    environment: 'happy-dom',
    env: { TZ: 'America/Sao_Paulo' },
    restoreMocks: true,
    server: {
      deps: {
        inline: [/react-native/, /expo/, /@react-navigation/, /@shopify\/flash-list/],
      },
    },
  },
});
