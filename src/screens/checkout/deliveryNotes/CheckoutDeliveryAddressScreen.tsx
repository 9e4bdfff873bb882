import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { updateDeliveryNotes } from '@/checkout/order/orderModifiers';
import { selectCheckoutDefaultDeliveryNotes } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { useRequest } from '@/state/useRequest';
import { TextField, type TextFieldProps } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { CheckoutDeliveryAddressSelection } from '../delivery/CheckoutDeliveryAddressSelection';
import { fieldStyles } from '../forms/fieldStyles';
import { FormSheet } from '../forms/FormSheet';
import { RequestError } from '../forms/RequestError';

const status = CheckoutStatuses.UPDATING_DELIVERY_NOTES;

const fieldSetBy = {
  setApartmentNumber: 'apartmentNumber',
  setRiderNotes: 'riderNotes',
  setError: 'error',
} as const;

const notesReducer = (
  state: Record<'apartmentNumber' | 'riderNotes' | 'error', string>,
  { type, payload }: { type: keyof typeof fieldSetBy; payload: string },
) => ({ ...state, error: '', [fieldSetBy[type]]: payload });

/** Shows the order's address, and saves the apartment number and the notes for the rider. */
export function CheckoutDeliveryAddressScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const saved = useAppSelector(selectCheckoutDefaultDeliveryNotes);
  const [{ apartmentNumber, riderNotes, error }, change] = useReducer(notesReducer, {
    apartmentNumber: saved.defaultAptNumber,
    riderNotes: saved.defaultRiderNote,
    error: '',
  });

  const notes = { aptNumber: apartmentNumber.trim(), riderNotes: riderNotes.trim() };
  const [save, isSaving] = useRequest(
    () => dispatch(updateDeliveryNotes({ ...notes, status })).unwrap(),
    {
      onDone: closeSheet,
      onError: () => change({ type: 'setError', payload: t(checkoutMessages.somethingWrong) }),
    },
  );

  return (
    <FormSheet
      title={t('Address')}
      height={vp(360)}
      button={{
        testID: 'delivery-address-screen-confirm-button',
        shouldShowLoading: isSaving,
        onPress: save,
      }}
    >
      <CheckoutDeliveryAddressSelection hideChevron hideSeparator containerStyle={styles.address} />
      <NoteField
        testID="apartment-number-text-input"
        placeholder={t('Apartment Number')}
        value={apartmentNumber}
        onChangeText={(payload) => change({ type: 'setApartmentNumber', payload })}
      />
      <NoteField
        testID="rider-notes-text-input"
        placeholder={t('Rider Notes')}
        value={riderNotes}
        onChangeText={(payload) => change({ type: 'setRiderNotes', payload })}
      />
      {!isSaving && <RequestError text={error} />}
    </FormSheet>
  );
}

function NoteField(props: TextFieldProps) {
  return (
    <TextField
      {...props}
      disableFloatingLabel
      accessibilityLabel={props.placeholder}
      allowFontScaling={false}
      containerStyle={Styles.marginHorizontal8}
      fieldStyle={fieldStyles.underline}
      style={styles.input}
    />
  );
}

const styles = StyleSheet.create({
  address: { paddingHorizontal: vp(8) },
  input: { height: vp(40) },
});
