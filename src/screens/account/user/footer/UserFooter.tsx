import { Text } from 'react-native';
import { useText } from '@/i18n/useText';
import { PrivacyPolicyQuickLinkContainer, TermsOfServiceQuickLinkContainer } from '@/screens/auth';
import { useAppSelector } from '@/state/access';
import { selectUnreadConversationCount } from '@/state/session/sessionSelectors';
import { Icon, NotificationDot, QuickLink, generateTestID } from '@/ui';
import { menuStyles } from '../../menuStyles';

export interface FooterLinks {
  onCustomerSupportClick: () => void;
  onTermsOfUseLinkPress: () => void;
  onPrivacyPolicyLinkPress: () => void;
  onOpenHoursPress: () => void;
  onChangeLanguagePress: () => void;
}

export function UserFooter({ linksText, ...links }: FooterLinks & { linksText: string }) {
  return (
    <>
      <Text
        role="heading"
        {...generateTestID('user-footer-links-title')}
        style={menuStyles.heading}
      >
        {linksText}
      </Text>
      <CustomerSupportQuickLinkContainer onCustomerSupportClick={links.onCustomerSupportClick} />
      <TermsOfServiceQuickLinkContainer onLinkPress={links.onTermsOfUseLinkPress} />
      <PrivacyPolicyQuickLinkContainer onLinkPress={links.onPrivacyPolicyLinkPress} />
      <OpenHoursQuickLinkContainer onLinkPress={links.onOpenHoursPress} />
      <ChangeLanguageQuickLinkContainer onLinkPress={links.onChangeLanguagePress} />
    </>
  );
}

function CustomerSupportQuickLinkContainer({
  onCustomerSupportClick,
}: Pick<FooterLinks, 'onCustomerSupportClick'>) {
  const t = useText();
  const unreadCount = useAppSelector(selectUnreadConversationCount);
  return (
    <QuickLink
      testID="customer-support-quick-link"
      text={t('Customer support')}
      icon={<Icon name="chat" />}
      notification={unreadCount > 0 && <NotificationDot />}
      onPress={onCustomerSupportClick}
    />
  );
}

function OpenHoursQuickLinkContainer({ onLinkPress }: { onLinkPress: () => void }) {
  const t = useText();
  return (
    <QuickLink
      testID="store-hours-quick-link"
      text={t('Store Hours')}
      icon={<Icon name="timer" />}
      onPress={onLinkPress}
    />
  );
}

function ChangeLanguageQuickLinkContainer({ onLinkPress }: { onLinkPress: () => void }) {
  const t = useText();
  return <QuickLink text={t('App language')} icon={<Icon name="edit" />} onPress={onLinkPress} />;
}
