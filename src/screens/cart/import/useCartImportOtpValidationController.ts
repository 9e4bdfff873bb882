import { useState } from 'react';
import { useIntl } from 'react-intl';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { importShoppingList } from './importShoppingList';

export function useCartImportOtpValidationController() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const goBack = useCloseSheet();
  const [inputCode, setInputCode] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const [isImporting, setIsImporting] = useState(false);
  // A link can open the sheet before the catalogue, without which every item would be left out.
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const loading = isImporting || !isInventoryLoaded;

  const handleCodeChange = (code: string) => {
    setInputCode(code);
    setErrorMessage('');
  };

  const handleConfirmButtonPress = async () => {
    setIsImporting(true);
    const refusal = await dispatch(importShoppingList(inputCode)).catch((error: unknown) => {
      LOG.error('Importing a shopping list failed: ', error);
      return checkoutMessages.somethingWrong;
    });
    if (refusal) setErrorMessage(formatMessage(refusal));
    // The button keeps loading while the sheet slides out.
    if (refusal || !goBack()) setIsImporting(false);
  };

  return { inputCode, errorMessage, loading, handleCodeChange, handleConfirmButtonPress, goBack };
}
