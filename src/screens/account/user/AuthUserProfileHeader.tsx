import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { formatNational } from '@/screens/auth';
import { Icon, Touchable } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { MENU_MARGIN, menuStyles } from '../menuStyles';

interface AuthUserProfileHeaderProps {
  name: string;
  lastName: string;
  phoneNumber: string;
  onSettingsPress: () => void;
}

export function AuthUserProfileHeader({
  name,
  lastName,
  phoneNumber,
  onSettingsPress,
}: AuthUserProfileHeaderProps) {
  const t = useText();
  const nationalNumber = formatNational(phoneNumber);
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={2} style={menuStyles.title}>
          {`${name} ${lastName}`}
        </Text>
        {nationalNumber !== undefined && <Text style={Typography.body3}>{nationalNumber}</Text>}
      </View>
      <Touchable
        accessibilityLabel={t('Account settings')}
        testID="account-settings-icon"
        onPress={onSettingsPress}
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
