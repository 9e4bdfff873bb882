import { afterEach } from 'vitest';

// Components render at the design's reference size. Server tests have no `document`.
if ('document' in globalThis) {
  Object.defineProperties(document.documentElement, {
    clientWidth: { value: 375 },
    clientHeight: { value: 812 },
  });
  // Without `connectServer` the app is offline, so a request that outlives its test goes nowhere.
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
}

// Testing Library cleans up after each test only if `afterEach` is a global.
Object.assign(globalThis, { afterEach });
