import { expect, test } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { FeatureFlagged } from './FeatureFlagged';
import type { FeatureFlags } from './featureFlags';

test.each<[FeatureFlags, string]>([
  [{ points: { isEnabled: true } }, 'on'],
  [{ points: { isEnabled: false, metadata: { rate: 2 } } }, 'off'],
  [{}, 'off'],
])('with %j it renders "%s"', async (featureFlags, text) => {
  const { container } = await renderWithApp(
    <FeatureFlagged flag="points" fallbackComponent={<p>off</p>}>
      <p>on</p>
    </FeatureFlagged>,
    { state: { session: { featureFlags } } },
  );
  expect(container.textContent).toBe(text);
});
