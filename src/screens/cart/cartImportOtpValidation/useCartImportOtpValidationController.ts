import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { useRequest } from '@/state/useRequest';
import {
  type UsableList,
  findShoppingList,
  importShoppingList,
  importShoppingListHere,
} from './importShoppingList';

export function useCartImportOtpValidationController() {
  const t = useText();
  const dispatch = useAppDispatch();
  const goBack = useCloseSheet();
  const [inputCode, setInputCode] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const handleCodeChange = (code: string) => {
    setInputCode(code);
    setErrorMessage('');
  };

  const fail = (message: string) => {
    AnalyticsService.trackConfirmWebOtp({ status: 'Failed' });
    setErrorMessage(message);
  };
  const onError = (error: unknown) => {
    LOG.error('Importing a shopping list failed: ', error);
    fail(t(checkoutMessages.somethingWrong));
  };

  const [importList, isImporting] = useRequest(
    (found: UsableList) => dispatch(importShoppingList(found)),
    { onDone: goBack, onError },
  );
  const [find, isFinding] = useRequest(() => dispatch(findShoppingList(inputCode)).unwrap(), {
    onDone: (found) => ('refusal' in found ? fail(t(found.refusal)) : importList(found)),
    onError,
    onLeft: (found) => {
      if (found) dispatch(importShoppingListHere(found));
    },
  });

  return {
    inputCode,
    errorMessage,
    loading: isFinding || isImporting,
    handleCodeChange,
    handleConfirmButtonPress: find,
    goBack,
  };
}
