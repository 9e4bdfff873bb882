import { useIntl } from 'react-intl';
import { Icon, QuickLink } from '@/ui';

interface LegalLinkProps {
  /** An inline link in place of a menu row. */
  isGreenText?: boolean;
  onLinkPress: () => void;
}

export function PrivacyPolicyQuickLinkContainer({ isGreenText, onLinkPress }: LegalLinkProps) {
  const { formatMessage } = useIntl();
  return (
    <QuickLink
      testID="privacy-policy-quick-link"
      text={formatMessage({ id: 'g5Lhf2', defaultMessage: 'Privacy Policy' })}
      icon={<Icon name="privacy-policy" />}
      isGreenText={isGreenText}
      onPress={onLinkPress}
    />
  );
}

export function TermsOfServiceQuickLinkContainer({ isGreenText, onLinkPress }: LegalLinkProps) {
  const { formatMessage } = useIntl();
  return (
    <QuickLink
      testID="terms-of-service-quick-link"
      text={formatMessage({ id: 'SEXY5U', defaultMessage: 'Terms of Use' })}
      icon={<Icon name="terms-of-service" />}
      isGreenText={isGreenText}
      onPress={onLinkPress}
    />
  );
}
