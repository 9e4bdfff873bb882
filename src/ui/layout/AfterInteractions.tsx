import { type ReactNode, useEffect, useState } from 'react';
import { runAfterInteractions } from '@/platform/navigation/interactions';

interface AfterInteractionsProps {
  children: ReactNode;
  placeholder?: ReactNode;
  /** The minimum wait, counted from mounting. */
  delayMs?: number;
}

/** Renders its children once running animations, touches and `delayMs` have ended. */
export function AfterInteractions({ children, placeholder, delayMs = 0 }: AfterInteractionsProps) {
  const [delay] = useState(delayMs);
  const [isSettled, setIsSettled] = useState(false);
  const [isDelayOver, setIsDelayOver] = useState(delay === 0);

  useEffect(() => runAfterInteractions(() => setIsSettled(true)), []);

  useEffect(() => {
    if (delay === 0) return;
    const timer = setTimeout(() => setIsDelayOver(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);

  return isSettled && isDelayOver ? children : placeholder;
}
