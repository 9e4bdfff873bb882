import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { SimpleUserHeader } from '@/screens/auth';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';
import { Screen } from '@/ui';
import { AccoutProfileDetailsContainer } from './AccoutProfileDetailsContainer';

export function AccountSettingsScreen() {
  const t = useText();
  // The form holds a copy of the profile, which must not outlive the session.
  useLoginStateChanged(useCloseSheet());
  return (
    <Screen>
      <SimpleUserHeader showHeaderTitle headerTitle={t('Profile')} />
      <AccoutProfileDetailsContainer />
    </Screen>
  );
}
