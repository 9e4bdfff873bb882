import { useText } from '@/i18n/useText';
import { Icon, QuickLink } from '@/ui';

interface LegalLinkProps {
  /** An inline link in place of a menu row. */
  isGreenText?: boolean;
  onLinkPress: () => void;
}

export function PrivacyPolicyQuickLinkContainer({ isGreenText, onLinkPress }: LegalLinkProps) {
  const t = useText();
  return (
    <QuickLink
      testID="privacy-policy-quick-link"
      text={t('Privacy Policy')}
      icon={<Icon name="privacy-policy" />}
      isGreenText={isGreenText}
      onPress={onLinkPress}
    />
  );
}

export function TermsOfServiceQuickLinkContainer({ isGreenText, onLinkPress }: LegalLinkProps) {
  const t = useText();
  return (
    <QuickLink
      testID="terms-of-service-quick-link"
      text={t('Terms of Use')}
      icon={<Icon name="terms-of-service" />}
      isGreenText={isGreenText}
      onPress={onLinkPress}
    />
  );
}
