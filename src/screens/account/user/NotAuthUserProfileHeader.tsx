import { StyleSheet, Text, View } from 'react-native';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { GeneralButton, Icon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { MENU_MARGIN, menuStyles } from '../menuStyles';

interface NotAuthUserProfileHeaderProps {
  onSignIn: () => void;
  wemuMostText: string;
  signUpInText: string;
}

export function NotAuthUserProfileHeaderContainer({ onSignIn }: { onSignIn: () => void }) {
  const t = useText();
  return (
    <NotAuthUserProfileHeader
      onSignIn={onSignIn}
      wemuMostText={t('Get the most from {appName}.', { appName: APP_NAME })}
      signUpInText={t('Sign Up / Log In')}
    />
  );
}

function NotAuthUserProfileHeader({
  onSignIn,
  wemuMostText,
  signUpInText,
}: NotAuthUserProfileHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={Styles.rowCenterItems}>
        <Text role="heading" style={[menuStyles.title, Styles.flex1]}>
          {wemuMostText}
        </Text>
        <View style={styles.picture}>
          <Icon name="user-guest" size={vp(100)} />
        </View>
      </View>
      <GeneralButton testID="sign-in-button" label={signUpInText} onPress={onSignIn} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: vp(8), marginHorizontal: MENU_MARGIN, marginVertical: vp(8) },
  picture: { ...Styles.centerContent, width: vp(120), height: vp(120) },
});
