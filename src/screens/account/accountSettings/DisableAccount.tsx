import { StyleSheet, Text } from 'react-native';
import { useText } from '@/i18n/useText';
import { showAlert } from '@/platform/device/alert';
import { useAppSelector } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { AccountStatuses } from '@/state/user/userStatuses';
import { useRequest } from '@/state/useRequest';
import { Spinner, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { deleteAccount } from './deleteAccount';

const selectIsDeletionRequested = ({ user: { accountStatus } }: RootState) =>
  accountStatus === AccountStatuses.DELETION_REQUESTED ||
  accountStatus === AccountStatuses.DISABLED;

export function DisableAccount() {
  const t = useText();
  const isRequested = useAppSelector(selectIsDeletionRequested);
  const [requestDeletion, isRequesting] = useRequest(deleteAccount);

  const confirm = () =>
    showAlert(
      t('Are you sure you want to delete this account?'),
      t('Please note we will notify you once we process your deletion request'),
      [
        { text: t('Cancel'), style: 'cancel' },
        {
          text: t('Delete'),
          style: 'destructive',
          onPress: requestDeletion,
        },
      ],
      { cancelable: true },
    );

  if (isRequesting) {
    return <Spinner size="large" color={Colors.accentPrimary500} style={styles.place} />;
  }
  return (
    <Touchable disabled={isRequested} onPress={confirm} style={styles.place}>
      <Text testID="delete-account-text" style={isRequested ? styles.requested : styles.action}>
        {isRequested ? t('Account deletion request has been received') : t('Delete account')}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { ...Styles.centerContent, alignSelf: 'center', minHeight: vp(48), marginTop: vp(8) },
  action: { ...Typography.button1, color: Colors.systemError400 },
  requested: { ...Typography.body3, ...Styles.centerText, color: Colors.supportSecondary600 },
});
