import builtInAnimation from '@/assets/animations/splash.json';
import { timeLimit } from '@/lib/timeLimit';
import { buildSettings } from '@/platform/buildSettings';
import { type LottieAnimation, durationMsOf } from '@/platform/lottie/lottie';
import { LOG } from '@/state/log/logger';

const FETCH_TIMEOUT_MS = 3000;

/** The remote splash, which can change without a release; the built-in one on any failure. */
export async function loadSplash(): Promise<LottieAnimation> {
  try {
    const animation = await fetchSplash(buildSettings.SPLASH_URL);
    LOG.info('Using remote splash');
    return animation;
  } catch (error) {
    LOG.info('Using filesystem splash. Invalid server splash:', error);
    return builtInAnimation;
  }
}

async function fetchSplash(url: string): Promise<LottieAnimation> {
  if (!url) throw new Error('No address is configured');
  const response = await fetch(url, { signal: timeLimit(FETCH_TIMEOUT_MS) });
  if (!response.ok) throw new Error(`HTTP error! status: ${response.status}`);
  const animation = (await response.json()) as LottieAnimation | null;
  // The player never calls `onEnd` for a file without layers or length.
  if (!Array.isArray(animation?.layers) || !(durationMsOf(animation) > 0)) {
    throw new Error('Not a valid animation');
  }
  return animation;
}
