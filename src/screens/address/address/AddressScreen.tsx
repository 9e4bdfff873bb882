import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useRouteParams } from '@/navigation/useRouteParams';
import { syncSavedAddress } from '@/session/syncSavedAddress';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { selectHubId } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { Screen } from '@/ui';
import { vp } from '@/ui/theme';
import { AddressHeader } from '../AddressHeader';
import { AddressNotices, useAddressNotices } from '../AddressNotices';
import { enterShop } from '../enterShop';
import { AddressInputContainer } from './AddressInputContainer';
import { SavedAddressList } from './SavedAddressList';
import { useAddressList } from './useAddressList';
import { useChooseAddress } from './useChooseAddress';

/** Where to deliver: a search, the ways to the map, and the customer's saved addresses. */
export function AddressScreen() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const {
    isBackButtonDisabled: isFirstScreen,
    isAddressDeleted,
    initialUrl,
  } = useRouteParams<'AddressScreen'>();
  const navigateHome = useNavigateToHomeScreen();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const canSave = useFeatureFlag('SAVE_ADDRESS_2_8');
  const [term, setTerm] = useState('');
  const notices = useAddressNotices(isAddressDeleted);
  const list = useAddressList();
  const choice = useChooseAddress({
    onOutsideArea: () => notices.show('outsideArea'),
    onError: () => notices.show('failed'),
    onChosen: () => !isFirstScreen && navigateHome(),
  });

  useOnFocus(() => AnalyticsService.trackSelectAddressScreenViewed());

  // After a start without a network, the customer and their saved address are known only later.
  const areAddressesKnown = list.addresses !== undefined;
  useEffect(() => {
    if (isFirstScreen && areAddressesKnown) void dispatch(syncSavedAddress());
  }, [dispatch, isFirstScreen, areAddressesKnown]);

  // The hub can also arrive late, from a start-up request that was repeated.
  const hasHub = Boolean(useAppSelector(selectHubId));
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFirstScreen && hasHub && isFocused) enterShop(navigation, initialUrl);
  }, [isFirstScreen, hasHub, isFocused, navigation, initialUrl]);

  return (
    <Screen testID="address-screen">
      <AddressHeader onBackPress={isFirstScreen ? undefined : () => navigateHome()} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AddressInputContainer
          term={term}
          setCurrentTermToSearch={setTerm}
          isUserExceedsMaxAddressLimit={list.isLimitReached}
          showMaxAddressErrorToast={() => notices.show('limit')}
        />
        {isLoggedIn && canSave && !term && (
          <SavedAddressList
            list={list}
            choosingId={choice.choosingId}
            isDisabled={choice.isActivating}
            onSelectAddressPress={choice.choose}
            onDeleted={() => {
              list.reload();
              notices.show('removed');
            }}
            onDeleteFailed={() => notices.show('deleteFailed')}
          />
        )}
      </ScrollView>
      <AddressNotices {...notices} addressLimit={list.limit} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: vp(16), paddingTop: vp(8), paddingBottom: vp(48) },
});
