import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { IS_IOS } from '@/platform/constants';
import { GeneralButton, Toast, ToastIcon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { type CardValues, emptyCard, isCardComplete } from '../cardErrors';
import { CardFields } from './CardFields';
import { useHandleConfirmButtonPress } from './useHandleConfirmButtonPress';

interface CardInputFormProps {
  isVoucherCard: boolean;
  /** Called once the card is stored. */
  onFinish: () => void;
}

export function CardInputForm({ isVoucherCard, onFinish }: CardInputFormProps) {
  const t = useText();
  const [card, setCard] = useState(emptyCard);
  const [failure, setFailure] = useState('');
  const [confirm, isStoring] = useHandleConfirmButtonPress({
    card,
    isVoucherCard,
    onFinish,
    onFailure: setFailure,
  });
  const change = (fields: Partial<CardValues>) => {
    setFailure('');
    setCard((current) => ({ ...current, ...fields }));
  };

  return (
    <View style={styles.form}>
      <CardFields card={card} isVoucherCard={isVoucherCard} onChange={change} />
      <Toast
        kind="error"
        visible={failure !== '' && !isStoring}
        text={failure}
        iconName={ToastIcon.error}
        shouldShowX
        autoClose
        handleClose={() => setFailure('')}
        style={Styles.marginBottom16}
      />
      <GeneralButton
        testID="add-card-confirm-button"
        label={t('Confirm')}
        disabled={!isCardComplete(card, isVoucherCard)}
        shouldShowLoading={isStoring}
        onPress={confirm}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: vp(16), paddingTop: vp(24), paddingBottom: IS_IOS ? 10 : 0 },
});
