import { transformAsync } from '@babel/core';
import type { Plugin } from 'vite';
import { HAS_MESSAGES } from '../messages/catalogs.ts';
import messagesPlugin from '../messages/plugin.ts';

/** Runs the Babel messages plugin, and no other transform, under Vite. */
export const messages: Plugin = {
  name: 'messages',
  enforce: 'pre',
  transform: {
    filter: { id: /\/src\/.*\.tsx?$/, code: HAS_MESSAGES },
    async handler(code, filename) {
      const result = await transformAsync(code, {
        filename,
        babelrc: false,
        configFile: false,
        sourceMaps: true,
        parserOpts: { plugins: filename.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
        plugins: [messagesPlugin],
      });
      return result?.code == null ? undefined : { code: result.code, map: result.map };
    },
  },
};
