import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { Button } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { PromoCodeContainerCart } from './PromoCodeContainerCart';

/** The cart's coupon section. A guest is asked to sign in first. */
export function CartCoupon() {
  const t = useText();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  return (
    <View style={styles.section}>
      <Text role="heading" style={Typography.hero316}>
        {t('Coupon')}
      </Text>
      {isLoggedIn ? <PromoCodeContainerCart /> : <SignInRequest />}
    </View>
  );
}

function SignInRequest() {
  const t = useText();
  const navigation = useNavigation();
  const navigateToLogin = () =>
    navigation.navigate('LoginModalScreen', { redirectAfterAuth: 'CartScreen' });
  return (
    <>
      <Text style={Typography.subtitle2}>
        {t('You need to login or create an account to add a coupon.')}
      </Text>
      <Button
        testID="sign-in-button"
        label={t('Sign Up / Log In')}
        labelStyle={styles.buttonLabel}
        backgroundColor={Colors.supportPrimary100}
        borderRadius={12}
        onPress={navigateToLogin}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: vp(8), paddingHorizontal: vp(16), paddingTop: vp(8), paddingBottom: vp(12) },
  button: { height: vp(44) },
  buttonLabel: { ...Typography.button1, color: Colors.accentPrimary600 },
});
