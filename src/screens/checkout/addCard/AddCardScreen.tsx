import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Sheet } from '@/ui';
import { CardInputForm } from './CardInputForm';

/** Stores a new card or meal-voucher card on the account. */
export function AddCardScreen() {
  const t = useText();
  const params = useRouteParams<'AddCardScreen'>();
  const closeSheet = useCloseSheet();

  return (
    <Sheet
      fullScreen
      title={t('Add Payment Method')}
      showBackButton
      isCloseButtonHidden
      hideHandle
      onGoBack={closeSheet}
      onClose={closeSheet}
    >
      <CardInputForm isVoucherCard={params.isVoucherCard ?? false} onFinish={closeSheet} />
    </Sheet>
  );
}
