import { useState } from 'react';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { useRequest } from '@/state/useRequest';
import { followShoppingList, importShoppingList } from './importShoppingList';

export function useCartImportOtpValidationController() {
  const t = useText();
  const dispatch = useAppDispatch();
  const goBack = useCloseSheet();
  const [inputCode, setInputCode] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  // A link can open the sheet before the catalogue, without which every item would be left out.
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);

  const handleCodeChange = (code: string) => {
    setInputCode(code);
    setErrorMessage('');
  };

  const [handleConfirmButtonPress, isImporting] = useRequest(
    () => dispatch(importShoppingList(inputCode)).unwrap(),
    {
      onDone: (outcome) => {
        if (outcome.refusal) return setErrorMessage(t(outcome.refusal));
        dispatch(followShoppingList(outcome));
        goBack();
      },
      onError: (error) => {
        LOG.error('Importing a shopping list failed: ', error);
        setErrorMessage(t(checkoutMessages.somethingWrong));
      },
    },
  );
  const loading = isImporting || !isInventoryLoaded;

  return { inputCode, errorMessage, loading, handleCodeChange, handleConfirmButtonPress, goBack };
}
