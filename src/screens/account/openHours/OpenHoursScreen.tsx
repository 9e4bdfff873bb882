import { useCloseSheet } from '@/navigation/useCloseSheet';
import { Sheet } from '@/ui';
import { OpenHoursContainer } from './OpenHoursContainer';

export function OpenHoursScreen() {
  const close = useCloseSheet();
  return (
    <Sheet fullScreen onClose={close}>
      <OpenHoursContainer />
    </Sheet>
  );
}
