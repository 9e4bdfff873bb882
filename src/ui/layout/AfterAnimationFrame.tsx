import { type ReactNode, useEffect, useState } from 'react';

interface AfterAnimationFrameProps {
  children: ReactNode;
  placeholder?: ReactNode;
  /** Draws the children at once. */
  skip?: boolean;
}

/** Draws its children one frame late, so that what surrounds them shows first. */
export function AfterAnimationFrame({ children, placeholder, skip }: AfterAnimationFrameProps) {
  const [hasFrameCome, setHasFrameCome] = useState(false);

  useEffect(() => {
    if (skip) return;
    const frame = requestAnimationFrame(() => setHasFrameCome(true));
    return () => cancelAnimationFrame(frame);
  }, [skip]);

  return skip || hasFrameCome ? children : placeholder;
}
