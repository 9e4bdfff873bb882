import { runAfterInteractions } from '@/platform/navigation/interactions';

/** Resolves once running animations and touches are over. */
export function waitForInteractions(): Promise<void> {
  return new Promise((resolve) => {
    runAfterInteractions(resolve);
  });
}
