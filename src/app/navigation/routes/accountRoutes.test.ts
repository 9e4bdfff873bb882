import { expect, test, vi } from 'vitest';
import { accountRoutes } from './accountRoutes';

vi.mock('expo-constants', () => ({
  default: { expoConfig: { extra: { buildSettings: { POWER_USER: '' } } } },
}));

test("a customer's build has no staff screens", () => {
  const names = Object.keys(accountRoutes);
  expect(names).toContain('ReferralCodeScreen');
  expect(names.filter((name) => /PowerUser|Playground/.test(name))).toEqual([]);
});
