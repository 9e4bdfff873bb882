import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { formatNational } from '@/screens/auth';
import { useUserInfo } from '@/state/user/userSelectors';
import { Icon, Touchable } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { MENU_MARGIN, menuStyles } from '../menuStyles';

export function AuthUserProfileHeader() {
  const t = useText();
  const { navigate } = useNavigation();
  const { firstName = '', lastName = '', phoneNumber = '' } = useUserInfo().user;
  const nationalNumber = formatNational(phoneNumber);
  const openSettings = () =>
    navigate('BottomTabNavigator', {
      screen: 'User',
      params: { screen: 'AccountSettingsScreen', initial: false },
    });
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={2} style={menuStyles.title}>
          {`${firstName} ${lastName}`}
        </Text>
        {nationalNumber !== undefined && <Text style={Typography.body3}>{nationalNumber}</Text>}
      </View>
      <Touchable
        accessibilityLabel={t('Account settings')}
        testID="account-settings-icon"
        onPress={openSettings}
        style={menuStyles.roundIcon}
      >
        <Icon name="settings" />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...Styles.rowBetweenCenterItems, margin: MENU_MARGIN, marginBottom: vp(12) },
  texts: { width: '85%', gap: vp(2) },
});
