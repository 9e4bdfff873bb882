import { useNavigation } from '@react-navigation/native';
import { useText } from '@/i18n/useText';
import { Icon, QuickLink } from '@/ui';

interface LegalLinkProps {
  /** An inline link in place of a menu row. */
  isGreenText?: boolean;
}

export function PrivacyPolicyQuickLinkContainer({ isGreenText }: LegalLinkProps) {
  const t = useText();
  const { navigate } = useNavigation();
  return (
    <QuickLink
      testID="privacy-policy-quick-link"
      text={t('Privacy Policy')}
      icon={<Icon name="privacy-policy" />}
      isGreenText={isGreenText}
      onPress={() => navigate('PrivacyPolicyScreen')}
    />
  );
}

export function TermsOfServiceQuickLinkContainer({ isGreenText }: LegalLinkProps) {
  const t = useText();
  const { navigate } = useNavigation();
  return (
    <QuickLink
      testID="terms-of-service-quick-link"
      text={t('Terms of Use')}
      icon={<Icon name="terms-of-service" />}
      isGreenText={isGreenText}
      onPress={() => navigate('TermsOfUseScreen')}
    />
  );
}
