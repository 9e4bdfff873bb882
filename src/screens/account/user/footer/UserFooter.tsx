import { useNavigation } from '@react-navigation/native';
import { Text } from 'react-native';
import { displayChatService } from '@/analytics/chatService';
import { useText } from '@/i18n/useText';
import { OpenHoursPaths } from '@/navigation/openHoursPaths';
import { PrivacyPolicyQuickLinkContainer, TermsOfServiceQuickLinkContainer } from '@/screens/auth';
import { useAppSelector } from '@/state/access';
import { selectUnreadConversationCount } from '@/state/session/sessionSelectors';
import { Icon, NotificationDot, QuickLink, generateTestID } from '@/ui';
import { selectHubEtaState, trackStoreHoursViewed } from '../../hubState';
import { menuStyles } from '../../menuStyles';

/** The links that everybody has. */
export function UserFooter() {
  const t = useText();
  const { navigate } = useNavigation();
  const unreadCount = useAppSelector(selectUnreadConversationCount);
  const hubState = useAppSelector(selectHubEtaState);
  const openHours = () => {
    trackStoreHoursViewed(hubState);
    navigate('OpenHoursScreen', { path: OpenHoursPaths.UserScreen });
  };

  return (
    <>
      <Text
        role="heading"
        {...generateTestID('user-footer-links-title')}
        style={menuStyles.heading}
      >
        {t('Quick links')}
      </Text>
      <QuickLink
        testID="customer-support-quick-link"
        text={t('Customer support')}
        icon={<Icon name="chat" />}
        notification={unreadCount > 0 && <NotificationDot />}
        onPress={() => void displayChatService()}
      />
      <TermsOfServiceQuickLinkContainer />
      <PrivacyPolicyQuickLinkContainer />
      <QuickLink
        testID="store-hours-quick-link"
        text={t('Store Hours')}
        icon={<Icon name="timer" />}
        onPress={openHours}
      />
      <QuickLink
        text={t('App language')}
        icon={<Icon name="edit" />}
        onPress={() => navigate('ChangeLanguageScreen')}
      />
    </>
  );
}
