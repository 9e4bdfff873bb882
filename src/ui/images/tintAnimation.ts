import type { LottieAnimation } from '@/platform/lottie/lottie';

/** The same animation with every fill in one colour, given as #RRGGBB. */
export function tintAnimation(animation: LottieAnimation, color: string): LottieAnimation {
  const channels = [1, 3, 5].map(
    (start) => Number.parseInt(color.slice(start, start + 2), 16) / 255,
  );
  const fill = { a: 0, k: [...channels, 1] };
  return JSON.parse(JSON.stringify(animation), (_key, value) =>
    value?.ty === 'fl' ? { ...value, c: fill } : value,
  ) as LottieAnimation;
}
