import { type ReactNode, useEffect, useState } from 'react';

interface AfterAnimationFrameProps {
  children: ReactNode;
  placeholder?: ReactNode;
  /** Renders the children immediately. */
  skip?: boolean;
}

/** Renders its children one frame late, so that what surrounds them shows first. */
export function AfterAnimationFrame({ children, placeholder, skip }: AfterAnimationFrameProps) {
  const [hasFramePassed, setHasFramePassed] = useState(false);

  useEffect(() => {
    if (skip) return;
    const frame = requestAnimationFrame(() => setHasFramePassed(true));
    return () => cancelAnimationFrame(frame);
  }, [skip]);

  return skip || hasFramePassed ? children : placeholder;
}
