import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { openCarriedUrl } from '@/navigation/openUrl';
import { resetCategoryTab } from '@/navigation/resetCategoryTab';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { PRESET_ADDRESS_LABEL_ID } from '@/session/addressConversions';
import { getState } from '@/state/access';
import { selectHasCoordinates } from '@/state/hub/hubSelectors';
import { Screen } from '@/ui';
import { Styles } from '@/ui/theme';
import { AddressHeader } from '../AddressHeader';
import { AddressNotices, useAddressNotices } from '../AddressNotices';
import { enterShop } from '../enterShop';
import { useSaveAddressFlow } from '../useSaveAddressFlow';
import { AddressDetailsContainer } from './AddressDetailsContainer';

/** The last step of choosing an address: apartment, instructions and label. */
export function SaveAddressScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'SaveAddressScreen'>();
  const { initialUrl, googleAddress, paramAddressObject, fetchedHubData } = params;
  const navigateHome = useNavigateToHomeScreen();
  // Read once: by the time of `handleNavigationOnConfirm` the store holds the new address.
  const [hadAddress] = useState(() => selectHasCoordinates(getState()));
  const notices = useAddressNotices();

  const flow = useSaveAddressFlow({
    googleAddress,
    paramAddressObject,
    fetchedHubData,
    handleNavigationOnConfirm: () => {
      // Only the details were missing, for an order from the screen below.
      if (!fetchedHubData) return navigation.goBack();
      // `isBackButtonDisabled`: the old address had no hub, so there are no tabs to return to.
      if (!hadAddress || params.isBackButtonDisabled) return enterShop(navigation, initialUrl);
      resetCategoryTab(navigation);
      navigateHome();
      void openCarriedUrl(initialUrl);
    },
    onSaveError: () => notices.show('failed'),
    onAddressDeletedError: () => notices.show('deleteFailed'),
    onAddressDeleted: () =>
      navigation.navigate('AddressScreen', {
        isAddressDeleted: true,
        initialUrl,
        isBackButtonDisabled: params.isBackButtonDisabled,
      }),
  });

  return (
    <Screen testID="save-address-screen">
      <KeyboardAvoidingView style={Styles.flex1}>
        <AddressHeader onBackPress={navigation.goBack} />
        <AddressDetailsContainer
          streetAddress={googleAddress?.formattedAddress ?? ''}
          previouslySavedAddressDetails={{
            aptNumber: paramAddressObject?.aptNumber || '',
            deliveryInstructions: paramAddressObject?.deliveryInstructions || '',
            addressLabelId: paramAddressObject?.labelId || PRESET_ADDRESS_LABEL_ID,
            isAptNumberNotRequired: paramAddressObject?.aptNumber === '',
          }}
          handleSaveAndContinue={flow.handleSaveAndContinue}
          saveAndContinueIsLoading={
            flow.loadingAddUserAddressMutation ||
            flow.loadingEditUserAddressMutation ||
            flow.isDeleting
          }
          hideDeleteAddressButton={!flow.canDelete}
          deleteAddress={flow.deleteAddress}
        />
      </KeyboardAvoidingView>
      <AddressNotices shown={notices.shown} hide={notices.hide} />
    </Screen>
  );
}
