import { expect, it, vi } from 'vitest';

async function settingsOf(given?: Record<string, string>) {
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_BUILD_SETTINGS', given && JSON.stringify(given));
  return (await import('./buildSettings')).buildSettings;
}

it('runs a development build against the development server, with the staff tools', async () => {
  expect(await settingsOf({ ENV: 'DEVELOPMENT' })).toMatchObject({
    API_URL: `${location.origin}/graphql`,
    POWER_USER: 'true',
  });
});

it.each<[Record<string, string>?]>([[{ ENV: 'PRODUCTION' }], [{ ENV: 'BETA' }], [{}], []])(
  'gives a build with %j no development value',
  async (given) => {
    const settings = await settingsOf(given);
    expect(settings).toMatchObject({ ENV: 'PRODUCTION', ...given, API_URL: '', POWER_USER: '' });
    expect(JSON.stringify(settings)).not.toMatch(/localhost|\.test\b/);
  },
);
