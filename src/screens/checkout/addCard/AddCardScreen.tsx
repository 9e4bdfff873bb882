import { type RouteProp, useRoute } from '@react-navigation/native';
import { useText } from '@/i18n/useText';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { Sheet } from '@/ui';
import { CardInputForm } from './CardInputForm';

/** Stores a new card or meal-voucher card on the account. */
export function AddCardScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<RootStackParamList, 'AddCardScreen'>>();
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
      <CardInputForm isVoucherCard={params?.isVoucherCard ?? false} onFinish={closeSheet} />
    </Sheet>
  );
}
