import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { useDebounced } from '@/lib/useDebounced';
import { useAppSelector } from '@/state/access';
import { selectDeliveryAddress } from '@/state/hub/hubSelectors';
import { Icon, type IconName, LiveText, SearchBarInput, Toast, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { mapLocationOf } from '../defaultRegion';
import { MapSuggestions } from '../places/MapSuggestions';
import { usePlaceSuggestions } from '../places/usePlaceSuggestions';
import { useAddressRoutes } from './useAddressRoutes';
import { type AddressLimit, useOnUseMyLocationPress } from './useOnUseMyLocationPress';
import { usePickSuggestion } from './usePickSuggestion';

const TERM_DELAY_MS = 750;
const REQUEST_DELAY_MS = 500;

interface AddressInputContainerProps extends AddressLimit {
  /** Follows the typed text after `TERM_DELAY_MS`. */
  term: string;
  setCurrentTermToSearch: (term: string) => void;
}

/** The three ways to a new address: search, the phone's position, the map. */
export function AddressInputContainer({
  term,
  setCurrentTermToSearch,
  ...limit
}: AddressInputContainerProps) {
  const { isUserExceedsMaxAddressLimit: isAtLimit, showMaxAddressErrorToast } = limit;
  const t = useText();
  const deliveryAddress = useAppSelector(selectDeliveryAddress);
  const { openMap } = useAddressRoutes();
  const [handleSuggestionPress, isPicking] = usePickSuggestion();
  const { suggestions, isSearching, hasFailed, isNotFound, retry } = usePlaceSuggestions(
    term,
    REQUEST_DELAY_MS,
  );
  const [text, setText] = useState('');

  const searchLater = useDebounced(setCurrentTermToSearch, TERM_DELAY_MS);
  const searchNow = (submitted: string) => {
    searchLater.cancel();
    setCurrentTermToSearch(submitted);
    if (hasFailed && submitted === term) retry();
  };
  const changeText = (changed: string) => {
    setText(changed);
    (changed ? searchLater : searchNow)(changed);
  };

  const onUseMyLocationPress = useOnUseMyLocationPress(limit);
  const searchOnMap = () =>
    isAtLimit ? showMaxAddressErrorToast() : openMap({ location: mapLocationOf(deliveryAddress) });

  return (
    <View>
      <SearchBarInput
        value={text}
        placeholder={t('Type your Address')}
        onChangeText={changeText}
        onSubmitEditing={({ nativeEvent }) => searchNow(nativeEvent.text)}
        isLoading={isSearching || isPicking}
        showCancelButton={text !== ''}
        cancelButtonLabel={t('Cancel')}
        onCancelPress={() => changeText('')}
        preventFocus={isAtLimit}
        onPress={isAtLimit ? showMaxAddressErrorToast : undefined}
      />
      <Toast
        kind="error"
        visible={hasFailed}
        text={t('Something went wrong, please try again.')}
        onPress={retry}
        containerStyle={styles.failure}
      />
      {!text && (
        <MapLink iconName="location" label={t('Use My Location')} onPress={onUseMyLocationPress} />
      )}
      <MapSuggestions autoCompleteResults={suggestions} onSuggestionPress={handleSuggestionPress} />
      {(suggestions.length > 0 || isNotFound) && (
        <View style={styles.notFound}>
          {/* Keyed, so that it is said when it appears in place of suggestions. */}
          <LiveText
            key={String(isNotFound)}
            role={isNotFound ? 'alert' : undefined}
            style={Typography.subtitle2}
          >
            {t("Didn't find your address?")}
          </LiveText>
          <MapLink
            iconName="delivery-status-arrived-success"
            label={t('Search on map')}
            onPress={searchOnMap}
          />
        </View>
      )}
    </View>
  );
}

interface MapLinkProps {
  iconName: IconName;
  label: string;
  onPress: () => void;
}

function MapLink({ iconName, label, onPress }: MapLinkProps) {
  return (
    <Touchable onPress={onPress} style={styles.link}>
      <Icon name={iconName} size={vp(20)} color={Colors.accentPrimary500} />
      <Text style={styles.linkLabel}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { ...Styles.rowCenterItems, gap: vp(10), height: vp(56), paddingHorizontal: vp(12) },
  linkLabel: { ...Typography.body1, color: Colors.accentPrimary500 },
  failure: { marginTop: vp(12) },
  notFound: {
    alignItems: 'center',
    marginTop: vp(16),
    paddingTop: vp(16),
    borderRadius: vp(16),
    backgroundColor: Colors.backgroundPrimary100,
  },
});
