import { useIntl } from 'react-intl';
import { SimpleUserHeader } from '@/screens/auth';
import { useAppSelector } from '@/state/access';
import { selectUserId } from '@/state/user/userSelectors';
import { Screen } from '@/ui';
import { AccoutProfileDetailsContainer } from './settings/AccoutProfileDetailsContainer';

export function AccountSettingsScreen() {
  const { formatMessage } = useIntl();
  const userId = useAppSelector(selectUserId);
  return (
    <Screen>
      <SimpleUserHeader
        showHeaderTitle
        headerTitle={formatMessage({ id: 'mlxvlW', defaultMessage: 'Profile' })}
      />
      {/* The form keeps a copy of the profile, which must not outlive an expired session. */}
      <AccoutProfileDetailsContainer key={userId} />
    </Screen>
  );
}
