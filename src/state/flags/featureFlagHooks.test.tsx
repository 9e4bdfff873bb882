import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { setupStore } from '@/app/store';
import { useFeatureConfigWithLanguageCode } from './featureFlagHooks';
import type { FeatureConfig } from './featureFlags';

const metadata = { pt: 'Avisos', es: 'Avisos de la tienda' };

test.each<[string, FeatureConfig | undefined, string]>([
  ['pt', { isEnabled: true, metadata }, 'Avisos'],
  ['en', { isEnabled: true, metadata }, 'Notices'],
  ['pt', { isEnabled: false, metadata }, 'Notices'],
  ['pt', { isEnabled: true }, 'Notices'],
  ['pt', undefined, 'Notices'],
])('a text of the settings in %s, from %j: %s', (languageCode, config, expected) => {
  const { session } = setupStore().getState();
  const store = setupStore({
    session: {
      ...session,
      localeConfig: { languageCode, locale: languageCode },
      featureFlags: config ? { userNotificationCenter: config } : {},
    },
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const options = { featureFlag: 'userNotificationCenter', fallback: 'Notices' } as const;
  const { result } = renderHook(() => useFeatureConfigWithLanguageCode<string>(options), {
    wrapper,
  });
  expect(result.current).toBe(expected);
});
