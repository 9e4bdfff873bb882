import { afterEach } from 'vitest';

// Components are tested on the phone that every size is drawn for; the server's tests have no page.
if ('document' in globalThis) {
  Object.defineProperties(document.documentElement, {
    clientWidth: { value: 375 },
    clientHeight: { value: 812 },
  });
}

// With this in reach the testing library clears the screen after each test by itself.
Object.assign(globalThis, { afterEach });
