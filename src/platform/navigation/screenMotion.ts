export type Motion = 'none' | 'page' | 'slide' | 'sheet';

const ENTER = { duration: 300, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' };
const EXIT = { duration: 220, easing: 'ease-in' };

const OFF_SCREEN = {
  page: { opacity: 0, translate: '12% 0' },
  slide: { translate: '100% 0' },
  sheet: { translate: '0 100%' },
};

const isAnimated = (motion: Motion): motion is keyof typeof OFF_SCREEN =>
  motion !== 'none' && !matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Resolves when the screen is in place. */
export async function animateEnter(screen: HTMLElement, motion: Motion): Promise<void> {
  if (!isAnimated(motion)) return;
  const animation = screen.animate([{ ...OFF_SCREEN[motion], offset: 0 }], ENTER);
  await Promise.allSettled([animation.finished]);
}

function exitKeyframes(motion: keyof typeof OFF_SCREEN): Keyframe[] {
  if (motion !== 'sheet') return [OFF_SCREEN[motion]];
  // A sheet contains its own backdrop, which has to fade rather than vanish.
  return [
    { opacity: 1, offset: 0.55 },
    { ...OFF_SCREEN.sheet, opacity: 0 },
  ];
}

/**
 * Call just before React removes `screen`. The component unmounts at once, as on a phone, and its
 * DOM is put back, inert, for the length of the animation.
 */
export function animateExit(screen: HTMLElement, motion: Motion): void {
  const stack = screen.parentElement;
  if (!stack || !isAnimated(motion)) return;
  const siblings = [...stack.children];
  // Detaching an element resets its scroll position.
  const scrolled = [...screen.querySelectorAll('div')]
    .map((list) => ({ list, scrollLeft: list.scrollLeft, scrollTop: list.scrollTop }))
    .filter(({ scrollLeft, scrollTop }) => scrollLeft || scrollTop);

  queueMicrotask(() => {
    // It still has a parent when the whole stack was removed.
    if (screen.parentElement || !stack.isConnected) return;
    // An iframe would load again.
    for (const frame of screen.querySelectorAll('iframe')) frame.remove();
    screen.inert = true;
    screen.ariaHidden = 'true';

    const replacement = [...stack.children].find((child) => !siblings.includes(child));
    const nextSibling = siblings
      .slice(siblings.indexOf(screen) + 1)
      .find((sibling) => sibling.parentElement === stack);
    stack.insertBefore(screen, nextSibling ?? replacement ?? null);
    for (const { list, ...position } of scrolled) Object.assign(list, position);

    // A replaced page stays still until the new one has covered it.
    const animation =
      replacement && motion !== 'sheet'
        ? screen.animate(null, ENTER)
        : screen.animate(exitKeyframes(motion), { ...EXIT, fill: 'forwards' });
    void Promise.allSettled([animation.finished]).then(() => screen.remove());
  });
}
