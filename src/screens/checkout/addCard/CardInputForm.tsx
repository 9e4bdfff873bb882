import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStableCallback } from '@/lib/useStableCallback';
import { IS_IOS } from '@/platform/constants';
import { Toast, ToastIcon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { FooterButton } from '../forms/FooterButton';
import { CardFields } from './CardFields';
import { cardInputFormReducer, emptyCardForm, isCardFormComplete } from './cardInputFormReducer';
import { useHandleConfirmButtonPress } from './useHandleConfirmButtonPress';

const ERROR_DURATION_MS = 5000;

interface CardInputFormProps {
  isVoucherCard: boolean;
  /** Called once the card is stored. */
  onFinish: () => void;
}

export function CardInputForm({ isVoucherCard, onFinish }: CardInputFormProps) {
  const [localState, localDispatch] = useReducer(cardInputFormReducer, emptyCardForm);
  const [confirm, isStoring] = useHandleConfirmButtonPress({
    localState,
    isVoucherCard,
    localDispatch,
    onFinish,
  });
  const clearError = useStableCallback(() => localDispatch({ type: 'setError', payload: '' }));

  return (
    <View style={styles.form}>
      <CardFields form={localState} isVoucherCard={isVoucherCard} dispatch={localDispatch} />
      <Toast
        kind="error"
        visible={localState.error !== '' && !isStoring}
        text={localState.error}
        iconName={ToastIcon.error}
        shouldShowX
        autoClose
        miliseconds={ERROR_DURATION_MS}
        handleClose={clearError}
        style={Styles.marginBottom16}
      />
      <FooterButton
        testID="add-card-confirm-button"
        disabled={!isCardFormComplete(localState, isVoucherCard)}
        shouldShowLoading={isStoring}
        onPress={confirm}
        containerStyle={Styles.marginBottom0}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: vp(16), paddingTop: vp(24), paddingBottom: IS_IOS ? 10 : 0 },
});
