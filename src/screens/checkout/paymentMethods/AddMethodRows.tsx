import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Divider, Icon, SectionRow } from '@/ui';
import { Styles } from '@/ui/theme';

export function AddMethodRows() {
  const t = useText();
  const navigation = useNavigation();
  return (
    <View style={Styles.paddingHorizontal16}>
      <Divider style={[Styles.marginTop8, Styles.marginBottom0]} />
      <SectionRow
        icon={<Icon name="payment-method" />}
        text={t('Add new payment method')}
        onPress={() => navigation.navigate('AddCardScreen')}
      />
      <SectionRow
        icon={<Icon name="meal-voucher" />}
        text={t('Add meal voucher')}
        hideSeparator
        onPress={() => navigation.navigate('AddCardScreen', { isVoucherCard: true })}
      />
    </View>
  );
}
