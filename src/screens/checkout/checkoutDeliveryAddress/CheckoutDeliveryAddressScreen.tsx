import { pick } from 'es-toolkit/object/pick';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { updateDeliveryNotes } from '@/checkout/order/orderModifiers';
import { choose } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses, type DeliveryNotes } from '@/checkout/state/checkoutRecords';
import { selectCheckoutDefaultDeliveryNotes } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { FormSheet, TextField, type TextFieldProps, fieldStyles } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { CheckoutDeliveryAddressSelection } from '../delivery/CheckoutDeliveryAddressSelection';

const status = CheckoutStatuses.UPDATING_DELIVERY_NOTES;

/** Shows the order's address, and saves the apartment number and the notes for the rider. */
export function CheckoutDeliveryAddressScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const saved = useAppSelector(selectCheckoutDefaultDeliveryNotes);
  // Only what was typed: the rest follows the address, whose flat number may still change.
  const [typed, setTyped] = useState<Partial<DeliveryNotes>>({});
  const { aptNumber = saved.defaultAptNumber, riderNotes = saved.defaultRiderNote } = typed;
  const [hasFailed, setHasFailed] = useState(false);
  const change = (fields: Partial<DeliveryNotes>) => {
    setHasFailed(false);
    setTyped((current) => ({ ...current, ...fields }));
  };

  const [save, isSaving] = useRequest(
    () => {
      const notes = { aptNumber: aptNumber.trim(), riderNotes: riderNotes.trim() };
      dispatch(choose(pick(notes, Object.keys(typed) as (keyof DeliveryNotes)[])));
      return dispatch(updateDeliveryNotes({ ...notes, status })).unwrap();
    },
    { onDone: closeSheet, onError: () => setHasFailed(true) },
  );

  return (
    <FormSheet
      title={t('Address')}
      onClose={closeSheet}
      minHeight={vp(196)}
      button={{
        testID: 'delivery-address-screen-confirm-button',
        shouldShowLoading: isSaving,
        onPress: save,
      }}
      failure={hasFailed ? t(checkoutMessages.somethingWrong) : undefined}
    >
      <CheckoutDeliveryAddressSelection hideChevron hideSeparator containerStyle={styles.address} />
      <NoteField
        testID="apartment-number-text-input"
        placeholder={t('Apartment Number')}
        value={aptNumber}
        onChangeText={(text) => change({ aptNumber: text })}
      />
      <NoteField
        testID="rider-notes-text-input"
        placeholder={t('Rider Notes')}
        value={riderNotes}
        onChangeText={(text) => change({ riderNotes: text })}
      />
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
