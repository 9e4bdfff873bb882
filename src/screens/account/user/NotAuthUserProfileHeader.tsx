import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { GeneralButton, Icon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { MENU_MARGIN, menuStyles } from '../menuStyles';

export function NotAuthUserProfileHeader() {
  const t = useText();
  const { navigate } = useNavigation();
  const signIn = () =>
    navigate('AuthStack', { screen: 'LoginScreen', params: { redirectAfterAuth: 'UserScreen' } });
  return (
    <View style={styles.header}>
      <View style={Styles.rowCenterItems}>
        <Text role="heading" style={[menuStyles.title, Styles.flex1]}>
          {t('Get the most from {appName}.', { appName: APP_NAME })}
        </Text>
        <View style={styles.picture}>
          <Icon name="user-guest" size={vp(100)} />
        </View>
      </View>
      <GeneralButton testID="sign-in-button" label={t('Sign Up / Log In')} onPress={signIn} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: vp(8), marginHorizontal: MENU_MARGIN, marginVertical: vp(8) },
  picture: { ...Styles.centerContent, width: vp(120), height: vp(120) },
});
