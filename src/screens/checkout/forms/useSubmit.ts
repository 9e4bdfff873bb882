import { useRef, useState } from 'react';

/**
 * Guards a form's request against double taps. `send` resolves to true when it has closed the
 * sheet: that stays tappable for a moment, so further taps are ignored for good.
 */
export function useSubmit(send: () => Promise<boolean>) {
  // A ref as well as state: two taps can arrive before the next render.
  const isLocked = useRef(false);
  const [isSubmitting, setSubmitting] = useState(false);

  async function run() {
    if (isLocked.current) return;
    isLocked.current = true;
    setSubmitting(true);
    isLocked.current = await send();
    setSubmitting(false);
  }
  return { submit: () => void run(), isSubmitting };
}
