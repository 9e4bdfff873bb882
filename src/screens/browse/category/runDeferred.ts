import { IS_ANDROID } from '@/platform/constants';
import { runAfterInteractions } from '@/platform/navigation/interactions';

const ANDROID_DELAY_MS = 300;

/** Runs `task` once a running transition has had time to end. Returns a function that cancels it. */
export function runDeferred(task: () => void): () => void {
  if (!IS_ANDROID) return runAfterInteractions(task);
  const timer = setTimeout(task, ANDROID_DELAY_MS);
  return () => clearTimeout(timer);
}
