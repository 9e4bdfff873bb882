import { useNavigation } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider, Icon, SectionRow } from '@/ui';
import { Styles } from '@/ui/theme';

export function AddMethodRows() {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  return (
    <View style={Styles.paddingHorizontal16}>
      <Divider style={[Styles.marginTop8, Styles.marginBottom0]} />
      <SectionRow
        icon={<Icon name="payment-method" />}
        text={formatMessage({ id: 'M8iZiv', defaultMessage: 'Add new payment method' })}
        onPress={() => navigation.navigate('AddCardScreen')}
      />
      <SectionRow
        icon={<Icon name="meal-voucher" />}
        text={formatMessage({ id: 'VanRig', defaultMessage: 'Add meal voucher' })}
        hideSeparator
        onPress={() => navigation.navigate('AddCardScreen', { isVoucherCard: true })}
      />
    </View>
  );
}
