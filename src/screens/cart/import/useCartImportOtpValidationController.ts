/*
 * Keeps the state behind the sheet in which a shopping list's code is entered: the typed text, an
 * error message and a busy flag. The view gets these with the handlers for typing, confirming and
 * closing, and needs no access to the store.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { useRequest } from '@/state/useRequest';
import { followShoppingList, importShoppingList } from './importShoppingList';

export function useCartImportOtpValidationController() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const goBack = useCloseSheet();
  const [inputCode, setInputCode] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  // A link can open the sheet before the catalogue, without which every item would be left out.
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);

  // An error belongs to the code that caused it, so the first edit removes it.
  const handleCodeChange = (code: string) => {
    setInputCode(code);
    setErrorMessage('');
  };

  const [handleConfirmButtonPress, isImporting] = useRequest(
    () => dispatch(importShoppingList(inputCode)).unwrap(),
    {
      onDone: (outcome) => {
        if (outcome.refusal) return setErrorMessage(formatMessage(outcome.refusal));
        dispatch(followShoppingList(outcome));
        goBack();
      },
      // The details go to the log and the user sees a general message. The sheet stays open with
      // the code still in it, so confirming again is possible.
      onError: (error) => {
        LOG.error('Importing a shopping list failed: ', error);
        setErrorMessage(formatMessage(checkoutMessages.somethingWrong));
      },
    },
  );
  // Covers two separate waits, the running import and the inventory that it depends on, so the
  // view has just one flag to follow.
  const loading = isImporting || !isInventoryLoaded;

  return { inputCode, errorMessage, loading, handleCodeChange, handleConfirmButtonPress, goBack };
}
