import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { updateUser } from '@/checkout/order/customerActions';
import { checkoutAgeConfirmationDialogViewed } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { useText } from '@/i18n/useText';
import { isValidBirthDate } from '@/lib/validators/dates';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { isOfLegalAge } from '@/state/user/isOfLegalAge';
import { selectUserBirthDate } from '@/state/user/userSelectors';
import { useRequest } from '@/state/useRequest';
import { Divider, FormSheet } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { AgeHeading } from './AgeHeading';
import { BirthDateField } from './BirthDateField';

const status = CheckoutStatuses.UPDATING_USER;

/** Saves the birth date that an order with alcohol needs. It never continues the checkout itself. */
export function CheckoutAgeConfirmationDialog() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const [birthDate, setBirthDate] = useState(useAppSelector(selectUserBirthDate) ?? '');
  const [isUnderAge, setUnderAge] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const [isExplaining, setExplaining] = useState(false);
  useOnFocus(() => dispatch(checkoutAgeConfirmationDialogViewed()));

  const [save, isSaving] = useRequest(() => dispatch(updateUser({ birthDate, status })).unwrap(), {
    onDone: () => (isOfLegalAge(birthDate) ? closeSheet() : setUnderAge(true)),
    onError: () => setHasFailed(true),
  });

  const stopExplaining = () => setExplaining(false);
  const isFormShown = !isExplaining && !isUnderAge;
  const gotIt = {
    label: t('Got it'),
    onPress: isExplaining ? stopExplaining : closeSheet,
  };
  const confirm = { disabled: !isValidBirthDate(birthDate), onPress: save };

  return (
    <FormSheet
      title={isExplaining ? t('Learn More') : t('Birth date')}
      onClose={closeSheet}
      showBackButton={isExplaining}
      onGoBack={stopExplaining}
      button={{
        testID: 'age-confirmation-button',
        shouldShowLoading: isSaving,
        ...(isFormShown ? confirm : gotIt),
      }}
      failure={isFormShown && hasFailed ? t(checkoutMessages.somethingWrong) : undefined}
    >
      <Divider style={Styles.marginTop16} />
      {isExplaining ? (
        <Text style={styles.explanation}>
          {t(
            'At Tovu, we are committed to looking out for our entire community. Therefore, we are asking for your date of birth for the sale of alcoholic beverages. Following the current laws, the sale of these items will only be authorized to people over 18 years old.',
          )}
        </Text>
      ) : (
        <>
          <AgeHeading isUnderAge={isUnderAge} onLearnMore={() => setExplaining(true)} />
          {!isUnderAge && <BirthDateField value={birthDate} onChange={setBirthDate} />}
        </>
      )}
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  explanation: { ...Typography.body3, lineHeight: vp(23), marginBottom: vp(16) },
});
