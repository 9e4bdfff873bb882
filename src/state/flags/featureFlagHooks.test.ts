import { expect, test } from 'vitest';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useFeatureConfigWithLanguageCode } from './featureFlagHooks';
import type { FeatureConfig, FeatureFlags } from './featureFlags';

const metadata = { pt: 'Avisos', es: 'Avisos de la tienda' };

test.each<[string, FeatureConfig | undefined, string]>([
  ['pt', { isEnabled: true, metadata }, 'Avisos'],
  ['en', { isEnabled: true, metadata }, 'Notices'],
  ['pt', { isEnabled: false, metadata }, 'Notices'],
  ['pt', { isEnabled: true }, 'Notices'],
  ['pt', undefined, 'Notices'],
])('the localised setting in %s, from %j: %s', async (languageCode, config, expected) => {
  const featureFlags: FeatureFlags = config ? { userNotificationCenter: config } : {};
  const options = { featureFlag: 'userNotificationCenter', fallback: 'Notices' } as const;
  const { result } = await renderHookWithApp(
    () => useFeatureConfigWithLanguageCode<string>(options),
    { state: { session: { localeConfig: { languageCode, locale: languageCode }, featureFlags } } },
  );
  expect(result.current).toBe(expected);
});
