import { expect, it, vi } from 'vitest';
import { findMissingSettings } from './developmentSettings';

async function settingsOf(given: Record<string, string>) {
  vi.resetModules();
  vi.doMock('expo-constants', () => ({
    default: { expoConfig: { extra: { buildSettings: given } } },
  }));
  return (await import('./buildSettings')).buildSettings;
}

it('runs against the development server, with the staff tools, when nothing is set', async () => {
  expect(await settingsOf({})).toMatchObject({
    API_URL: `${location.origin}/graphql`,
    POWER_USER: 'true',
  });
  expect(findMissingSettings({})).toEqual([]);
});

it.each(['PRODUCTION', 'BETA'])('gives a %s build no development value', async (ENV) => {
  const given = { ENV, API_URL: 'https://api.example/graphql', HUBCONFIG_URL: '' };
  const settings = await settingsOf(given);
  expect(settings).toMatchObject({ ...given, POWER_USER: '', APP_SCHEME: 'tovu' });
  expect(JSON.stringify(settings)).not.toMatch(/localhost|\.test\b/);
  expect(findMissingSettings(given)).toEqual(['HUBCONFIG_URL', 'TOGGLE_PROXY_URL']);
  expect(await settingsOf({ ENV, POWER_USER: 'true' })).toMatchObject({ POWER_USER: 'true' });
});
