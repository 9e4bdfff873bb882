import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch } from '@/state/access';
import { importShoppingList } from './importShoppingList';

export function useCartImportOtpValidationController() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const goBack = useCloseSheet();
  const [inputCode, setInputCode] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const [loading, setLoading] = useState(false);

  const handleCodeChange = (code: string) => {
    setInputCode(code);
    setErrorMessage('');
  };

  const handleConfirmButtonPress = async () => {
    setLoading(true);
    const refusal = await dispatch(importShoppingList(inputCode));
    if (refusal) setErrorMessage(formatMessage(refusal));
    // The button keeps loading while the sheet slides out.
    if (refusal || !goBack()) setLoading(false);
  };

  return { inputCode, errorMessage, loading, handleCodeChange, handleConfirmButtonPress, goBack };
}
