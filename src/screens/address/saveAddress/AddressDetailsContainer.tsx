import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { hasErrors } from '@/lib/formErrors';
import { Checkbox, GeneralButton } from '@/ui';
import { vp } from '@/ui/theme';
import type { AddressDetails } from '../useSaveAddressFlow';
import { AddressDetailsInput } from './AddressDetailsInput';
import { AddressDetailsLabelInput } from './AddressDetailsLabelInput';
import { addressErrors } from './addressErrors';
import { DeleteAddressButton } from './DeleteAddressButton';

interface AddressDetailsContainerProps {
  streetAddress: string;
  /** Read on the first render only. */
  previouslySavedAddressDetails: AddressDetails;
  handleSaveAndContinue: (details: AddressDetails) => void;
  saveAndContinueIsLoading: boolean;
  hideDeleteAddressButton: boolean;
  deleteAddress: () => void;
}

export function AddressDetailsContainer({
  streetAddress,
  previouslySavedAddressDetails,
  handleSaveAndContinue,
  saveAndContinueIsLoading,
  hideDeleteAddressButton,
  deleteAddress,
}: AddressDetailsContainerProps) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const [details, setDetails] = useState(previouslySavedAddressDetails);
  const change = (fields: Partial<AddressDetails>) =>
    setDetails((current) => ({ ...current, ...fields }));
  const { aptNumber, isAptNumberNotRequired } = details;
  const errors = addressErrors(details);

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <AddressDetailsInput
          label={t('Address')}
          value={streetAddress}
          editable={false}
          ellipsizeMode
        />
        <View style={styles.apartment}>
          <AddressDetailsInput
            testID="address-complement"
            label={t('Apt / Office #')}
            value={isAptNumberNotRequired ? '' : aptNumber}
            editable={!isAptNumberNotRequired}
            onChangeText={(text) => change({ aptNumber: text })}
            error={errors.aptNumber && t(errors.aptNumber)}
          />
          <Checkbox
            testID="apt-number-optional-checkbox"
            label={t('Address without apartment number')}
            value={isAptNumberNotRequired}
            onValueChange={(isTicked) => {
              if (isTicked) AnalyticsService.trackAddressWithNoComplementClicked();
              change({ isAptNumberNotRequired: isTicked });
            }}
          />
        </View>
        <AddressDetailsInput
          label={t('Delivery Instructions (Optional)')}
          value={details.deliveryInstructions}
          onChangeText={(deliveryInstructions) => change({ deliveryInstructions })}
        />
        <AddressDetailsLabelInput
          inputValue={details.addressLabelId}
          inputHandler={(addressLabelId) => change({ addressLabelId })}
        />
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottom + vp(12) }]}>
        {!hideDeleteAddressButton && (
          <DeleteAddressButton
            labelId={previouslySavedAddressDetails.addressLabelId}
            isLoading={saveAndContinueIsLoading}
            deleteAddress={deleteAddress}
          />
        )}
        <GeneralButton
          testID="save-address-button"
          label={t('Save and Continue')}
          disabled={hasErrors(errors)}
          shouldShowLoading={saveAndContinueIsLoading}
          onPress={() => {
            Keyboard.dismiss();
            handleSaveAndContinue(details);
          }}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: vp(8), padding: vp(20) },
  apartment: { gap: vp(2), marginBottom: vp(16) },
  buttons: { paddingHorizontal: vp(20), paddingTop: vp(8) },
});
