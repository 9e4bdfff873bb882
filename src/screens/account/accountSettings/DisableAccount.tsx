import { StyleSheet, Text } from 'react-native';
import { mutateDisableAccount } from '@/api/services/user';
import { useText } from '@/i18n/useText';
import { showAlert } from '@/platform/device/alert';
import { logOutUser } from '@/session/logOutUser';
import { dispatch, getState, useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { AppStorage } from '@/state/storage/storage';
import { selectIsGuest, selectUserId } from '@/state/user/userSelectors';
import { AccountStatuses } from '@/state/user/userStatuses';
import { useRequest } from '@/state/useRequest';
import { Spinner, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const selectIsDeletionRequested = ({ user: { accountStatus } }: RootState) =>
  accountStatus === AccountStatuses.DELETION_REQUESTED ||
  accountStatus === AccountStatuses.DISABLED;

/** Not even the place stays on the phone; the country is preselected for the next sign-in. */
function forgetAddress(): void {
  const { countryCode } = selectDeliveryAddress(getState());
  dispatch(updateHubState({ deliveryAddress: { countryCode } }));
}

/** Forgets the customer once their account is gone, wherever in the app they are by then. */
async function deleteAccount(): Promise<void> {
  const customerId = selectUserId(getState());
  const status = await mutateDisableAccount().catch((error: unknown) => {
    // After a lost response the request is repeated. The account is gone by then, which signs out.
    if (selectIsGuest(getState())) forgetAddress();
    throw error;
  });
  if (status !== AccountStatuses.DISABLED) {
    LOG.warn('Disable Account request failed');
    return;
  }
  LOG.info('Disable Account has been requested');
  if (selectUserId(getState()) !== customerId) return;
  // A sign-out keeps it for the customer's next sign-in.
  void AppStorage.setSelectedPaymentMethod(undefined);
  logOutUser();
  forgetAddress();
}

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
