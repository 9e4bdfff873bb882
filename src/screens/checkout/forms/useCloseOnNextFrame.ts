import { useCloseSheet } from '@/navigation/useCloseSheet';

/** Lets the tap that closes a sheet render before the closing animation starts. */
export function useCloseOnNextFrame(): () => void {
  const closeSheet = useCloseSheet();
  return () => void requestAnimationFrame(() => closeSheet());
}
