import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { keepsInputFocus } from '@/platform/browser/keepFocus';
import { IS_ANDROID } from '@/platform/constants';
import type { Coordinates } from '@/platform/device/locationTypes';
import { useIsKeyboardVisible } from '@/platform/device/useKeyboard';
import { GeneralButton, Icon, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { MapSuggestions } from '../places/MapSuggestions';
import { usePlaceSuggestions } from '../places/usePlaceSuggestions';
import { MapInput } from './MapInput';

const SEARCH_DELAY_MS = 1500;

interface MapFooterProps {
  inputValue: string;
  inputHandler: (text: string) => void;
  onFieldLeft: () => void;
  /** The centre of the place search. */
  coordinates?: Coordinates;
  /** In the field, in place of an address. */
  isOutOfAreaTextShown: boolean;
  isLookingUp: boolean;
  isInValidAddress: boolean;
  isInvalidNotCompleteAddress: boolean;
  disabledButton: boolean;
  buttonLoading: boolean;
  onSuggestionPress: (placeId: string, text: string) => void;
  onSearchError: () => void;
  onLocationButtonClick: () => void;
  onPress: () => void;
  /** Given while there is nothing to confirm because a lookup has failed. */
  onRetry?: () => void;
}

/** The address field with its place search, and the Confirm button. */
export function MapFooter({
  inputValue,
  inputHandler,
  coordinates,
  disabledButton,
  ...props
}: MapFooterProps) {
  const t = useText();
  const [isFocused, setIsFocused] = useState(false);
  const term = isFocused ? inputValue : '';
  const { suggestions, hasFailed } = usePlaceSuggestions(term, SEARCH_DELAY_MS, coordinates);
  const reportFailure = useEffectEvent(props.onSearchError);
  useEffect(() => {
    if (hasFailed) reportFailure();
  }, [hasFailed]);
  // Android's back button hides the keyboard but leaves the focus, which keeps Confirm disabled.
  useIsKeyboardVisible({ isActive: IS_ANDROID, keyboardHiddenCallback: Keyboard.dismiss });

  return (
    <>
      <View>
        <MapInput
          inputValue={inputValue}
          isInputFocused={isFocused}
          isLookingUp={props.isLookingUp}
          disabledButton={disabledButton}
          isInValidAddress={props.isInValidAddress}
          isInvalidNotCompleteAddress={props.isInvalidNotCompleteAddress}
          handleChangeText={inputHandler}
          handleFocus={() => {
            // An empty field is in use from now on too, so that a late position leaves it alone.
            if (props.isOutOfAreaTextShown || !inputValue) inputHandler('');
            setIsFocused(true);
          }}
          handleBlur={() => {
            setIsFocused(false);
            props.onFieldLeft();
          }}
        />
        {isFocused && inputValue ? (
          <Touchable
            {...generateTestID('clear-input-address')}
            {...keepsInputFocus}
            accessibilityLabel={t('Clear')}
            onPress={() => inputHandler('')}
            style={styles.fieldButton}
          >
            <Icon name="close" size={16} />
          </Touchable>
        ) : (
          <Touchable
            {...generateTestID('location-input-button')}
            accessibilityLabel={t('Use My Location')}
            onPress={() => {
              Keyboard.dismiss();
              props.onLocationButtonClick();
            }}
            style={styles.fieldButton}
          >
            <Icon name="location" size={20} color={Colors.accentPrimary500} />
          </Touchable>
        )}
      </View>
      <MapSuggestions
        autoCompleteResults={suggestions}
        onSuggestionPress={props.onSuggestionPress}
      />
      <GeneralButton
        testID="confirm-location"
        label={props.onRetry ? t('Try Again') : t('Confirm Location')}
        shouldShowLoading={props.buttonLoading}
        disabled={isFocused || (!props.onRetry && (!inputValue || disabledButton))}
        onPress={props.onRetry ?? props.onPress}
        containerStyle={styles.confirm}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fieldButton: {
    ...Styles.centerContent,
    position: 'absolute',
    top: vp(14),
    right: vp(-10),
    width: vp(44),
    height: vp(44),
  },
  confirm: { marginTop: vp(16) },
});
