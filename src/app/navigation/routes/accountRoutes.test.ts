import { expect, test, vi } from 'vitest';
import { accountRoutes } from './accountRoutes';

vi.hoisted(() => vi.stubEnv('EXPO_PUBLIC_BUILD_SETTINGS', '{"ENV":"PRODUCTION"}'));

test("a customer's build has no staff screens", () => {
  const names = Object.keys(accountRoutes);
  expect(names).toContain('ReferralCodeScreen');
  expect(names.filter((name) => /PowerUser|Playground/.test(name))).toEqual([]);
});
