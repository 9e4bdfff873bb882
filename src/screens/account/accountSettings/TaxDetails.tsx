import { StyleSheet, Text, View } from 'react-native';
import { useTaxDetailsQuery } from '@/api/operations.generated';
import { useText } from '@/i18n/useText';
import { AccountInput } from '@/screens/auth';
import { useAppSelector } from '@/state/access';
import { selectInvoicingEnabled, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { Colors, Typography, vp } from '@/ui/theme';

/** The type of the document that the customer last gave for an invoice. */
export function TaxDetails() {
  const t = useText();
  const isInvoicingEnabled = useAppSelector(selectInvoicingEnabled);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const skip = !isInvoicingEnabled || !isLoggedIn;
  const { data } = useTaxDetailsQuery({ fetchPolicy: 'cache-and-network', skip });
  if (skip || !data?.getTaxDetails) return null;

  return (
    <View style={styles.section}>
      <Text role="heading" style={Typography.h1}>
        {t('Identification Information')}
      </Text>
      <Text style={styles.note}>
        {t(
          'You can update your identification details with your next order. They are not editable here.',
        )}
      </Text>
      <AccountInput
        label={t('Document Type')}
        value={data.getTaxDetails.id_type?.toUpperCase()}
        editable={false}
        color={Colors.supportSecondary600}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: vp(6), marginTop: vp(8) },
  note: { ...Typography.body315, marginBottom: vp(6), color: Colors.supportSecondary700 },
});
