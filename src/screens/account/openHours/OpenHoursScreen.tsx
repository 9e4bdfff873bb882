/*
 * Puts OpenHours in a full-screen sheet that closes through the navigation's handler.
 */
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { Sheet } from '@/ui';
import { OpenHours } from './OpenHours';

export function OpenHoursScreen() {
  const close = useCloseSheet();
  return (
    <Sheet fullScreen onClose={close}>
      <OpenHours />
    </Sheet>
  );
}
