import { type RouteProp, useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper } from '@/ui';
import { useCloseOnNextFrame } from '../forms/useCloseOnNextFrame';
import { CardInputForm } from './CardInputForm';

/** Stores a new card or meal-voucher card on the account. */
export function AddCardScreen() {
  const { formatMessage } = useIntl();
  const { params } = useRoute<RouteProp<RootStackParamList, 'AddCardScreen'>>();
  const closeSheet = useCloseSheet();
  const goBack = useCloseOnNextFrame();

  return (
    <FlatListModalWrapper
      fullScreen
      headerTitle={formatMessage({ defaultMessage: 'Add Payment Method' })}
      headerAnimThreshold={0}
      showBackButton
      isCloseButtonHidden
      hideHandle
      withKeyboardAvoidingView
      removeDefaultPadding
      onGoBack={goBack}
      onClose={goBack}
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
