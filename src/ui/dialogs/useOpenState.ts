import { useState } from 'react';

/** Follows each change of `open`; in between, `close` hides the dialog without its owner. */
export function useOpenState(open: boolean) {
  const [isOpen, setIsOpen] = useState(open);
  const [lastOpen, setLastOpen] = useState(open);
  if (open !== lastOpen) {
    setLastOpen(open);
    setIsOpen(open);
  }
  return { isOpen, close: () => setIsOpen(false) };
}
