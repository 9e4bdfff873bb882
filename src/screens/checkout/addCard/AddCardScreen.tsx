import { type RouteProp, useRoute } from '@react-navigation/native';
import { useText } from '@/i18n/useText';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper } from '@/ui';
import { CardInputForm } from './CardInputForm';

/** Stores a new card or meal-voucher card on the account. */
export function AddCardScreen() {
  const t = useText();
  const { params } = useRoute<RouteProp<RootStackParamList, 'AddCardScreen'>>();
  const closeSheet = useCloseSheet();

  return (
    <FlatListModalWrapper
      fullScreen
      headerTitle={t('Add Payment Method')}
      headerAnimThreshold={0}
      showBackButton
      isCloseButtonHidden
      hideHandle
      withKeyboardAvoidingView
      removeDefaultPadding
      onGoBack={closeSheet}
      onClose={closeSheet}
      data={[
        <CardInputForm
          key="form"
          isVoucherCard={params?.isVoucherCard ?? false}
          onFinish={closeSheet}
        />,
      ]}
    />
  );
}
