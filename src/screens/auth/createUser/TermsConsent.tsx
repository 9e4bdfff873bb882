import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Checkbox, LiveText } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { formStyles } from '../AuthPage';
import { authMessages } from '../messages';
import {
  PrivacyPolicyQuickLinkContainer,
  TermsOfServiceQuickLinkContainer,
} from '../profile/legalLinks';

interface TermsConsentProps {
  isAccepted: boolean;
  hasError: boolean;
  onChange: (isAccepted: boolean) => void;
}

export function TermsConsent({ isAccepted, hasError, onChange }: TermsConsentProps) {
  const t = useText();
  const opening = t('By creating an account, I agree with');
  const sentence = [opening, t('Terms of Use'), t('and'), t('Privacy Policy')].join(' ');
  return (
    <View>
      <View style={styles.row}>
        <Checkbox accessibilityLabel={sentence} value={isAccepted} onValueChange={onChange} />
        <View style={styles.sentence}>
          <Text style={Typography.subtitle2}>{opening}</Text>
          <TermsOfServiceQuickLinkContainer isGreenText />
          <Text style={Typography.subtitle2}>{t('and')}</Text>
          <PrivacyPolicyQuickLinkContainer isGreenText />
        </View>
      </View>
      <LiveText style={formStyles.error}>{hasError ? t(authMessages.required) : ''}</LiveText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, gap: 12 },
  sentence: { ...Styles.row, flex: 1, flexWrap: 'wrap', alignItems: 'baseline', gap: vp(4) },
});
