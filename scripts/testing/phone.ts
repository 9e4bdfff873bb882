import { afterEach } from 'vitest';

// Components render at the design's reference size. Server tests have no `document`.
if ('document' in globalThis) {
  Object.defineProperties(document.documentElement, {
    clientWidth: { value: 375 },
    clientHeight: { value: 812 },
  });
}

// Testing Library cleans up after each test only if `afterEach` is a global.
Object.assign(globalThis, { afterEach });
