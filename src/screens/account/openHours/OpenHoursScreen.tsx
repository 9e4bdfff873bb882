import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper } from '@/ui';
import { OpenHoursContainer } from './OpenHoursContainer';

export function OpenHoursScreen() {
  const close = useCloseSheet();
  return (
    <FlatListModalWrapper
      fullScreen
      removeDefaultPadding
      onClose={close}
      data={[<OpenHoursContainer key="hours" />]}
    />
  );
}
