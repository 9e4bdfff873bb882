import { afterEach, vi } from 'vitest';
import { WAIT_MS } from './waiting.ts';

// Testing Library cleans up after each test only if `afterEach` is a global when it loads.
Object.assign(globalThis, { afterEach });

// Components render at the design's reference size. Server tests have no `document`.
if ('document' in globalThis) {
  Object.defineProperties(document.documentElement, {
    clientWidth: { value: 375 },
    clientHeight: { value: 812 },
  });
  // Without `connectServer` the app is offline, so a request that outlives its test goes nowhere.
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  const { configure } = await import('@testing-library/react');
  configure({ asyncUtilTimeout: WAIT_MS });
}

// Its default of 1 s cannot be configured.
const { waitFor } = vi;
vi.waitFor = (callback, options = WAIT_MS) => waitFor(callback, options);
