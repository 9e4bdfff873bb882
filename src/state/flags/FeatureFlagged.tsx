import type { ReactNode } from 'react';
import { useFeatureFlag } from './featureFlagHooks';
import type { FlagKey } from './featureFlags';

interface FeatureFlaggedProps {
  flag: FlagKey;
  children?: ReactNode;
  /** Rendered while the flag is off. */
  fallbackComponent?: ReactNode;
}

export function FeatureFlagged({ flag, children, fallbackComponent }: FeatureFlaggedProps) {
  return useFeatureFlag(flag) ? children : fallbackComponent;
}
