function isScrolled(target: Element | null, parent: Element): boolean {
  if (!target || target === parent) return false;
  return target.scrollTop > 0 || isScrolled(target.parentElement, parent);
}

/**
 * A `ref` for the view around a list. Stops the browser from claiming a touch that pulls the list
 * down from its top, so that a pan gesture receives it.
 */
export function keepPullAtTop(parent: unknown): () => void {
  if (!(parent instanceof HTMLElement)) return () => {};
  const listeners = new AbortController();
  const { signal } = listeners;
  let start: Touch | undefined;

  parent.addEventListener('touchstart', ({ touches }) => (start = touches[0]), {
    signal,
    passive: true,
  });
  parent.addEventListener(
    'touchmove',
    (event) => {
      const [touch] = event.touches;
      if (!touch || !start || !event.cancelable) return;
      const isDownward = touch.clientY - start.clientY > Math.abs(touch.clientX - start.clientX);
      if (isDownward && !isScrolled(event.target as Element, parent)) event.preventDefault();
    },
    { signal, passive: false },
  );
  return () => listeners.abort();
}
