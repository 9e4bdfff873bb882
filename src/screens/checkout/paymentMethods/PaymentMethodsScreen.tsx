import { useEffect, useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  methodIdOf,
  selectAvailablePaymentMethodList,
} from '@/checkout/payments/paymentMethodList';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { GeneralButton, Sheet, type TextFieldHandle } from '@/ui';
import { AddMethodRows } from './AddMethodRows';
import { DeleteCardToast } from './DeleteCardToast';
import { DeletePaymentCardModalContainer } from './DeletePaymentCardModalContainer';
import { PaymentMethodRowContainer } from './PaymentMethodRowContainer';
import { PaymentMethodsHeader } from './PaymentMethodsHeader';
import { SavedCardsStatus } from './SavedCardsStatus';
import { useCardDeletion } from './useCardDeletion';
import { useMethodChoice } from './useMethodChoice';

/** Chooses the main payment method, and leads to adding and deleting cards. */
export function PaymentMethodsScreen() {
  const t = useText();
  const fromScreen = useRouteParams<'PaymentMethodsScreen'>().fromScreen;
  const closeSheet = useCloseSheet();
  const methods = useAppSelector(selectAvailablePaymentMethodList);
  const isDeleteCardEnabled = useFeatureFlag('enableDeleteCard');
  const { chosen, choose, getCvv, setCvv, isComplete, save } = useMethodChoice(methods);
  const { status, clearStatus, ...deletion } = useCardDeletion();

  useEffect(() => {
    AnalyticsService.trackPaymentMethodOptionViewed({ 'Previous Screen': fromScreen });
  }, [fromScreen]);

  const codeField = useRef<TextFieldHandle>(null);

  const confirm = () => {
    if (!isComplete) codeField.current?.focus();
    // Closed first, so that a second tap changes nothing.
    else if (closeSheet()) save();
  };

  const button = (
    <GeneralButton
      testID="payment-method-screen-confirm-button"
      label={t('Use this payment method')}
      disabled={!chosen}
      onPress={confirm}
    />
  );

  return (
    <>
      <Sheet
        customHeader={<PaymentMethodsHeader onClose={closeSheet} />}
        disableSwipeToClose
        onClose={closeSheet}
        footer={methods.length > 0 && button}
      >
        {methods.map((item) => {
          const isSelected = methodIdOf(item) === methodIdOf(chosen);
          return (
            <PaymentMethodRowContainer
              key={methodIdOf(item)}
              item={item}
              isSelected={isSelected}
              isDeleteCardEnabled={isDeleteCardEnabled}
              onPaymentMethodPress={choose}
              getCvv={getCvv}
              onCvvInputChange={setCvv}
              codeField={isSelected ? codeField : undefined}
              setSelectedCardToDelete={deletion.setPaymentCardToDelete}
            />
          );
        })}
        <SavedCardsStatus />
        <AddMethodRows />
      </Sheet>
      <DeletePaymentCardModalContainer {...deletion} isLoading={status === 'loading'} />
      <DeleteCardToast status={status} handleOnClose={clearStatus} />
    </>
  );
}
