import { type ReactNode, useRef, useState } from 'react';
import { type BlurEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useDebounced } from '@/lib/useDebounced';
import { isInputFocusKept } from '@/platform/browser/keepFocus';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { SearchBarInput, type TextFieldHandle } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { SearchSuggestions } from './SearchSuggestions';

const TYPING_PAUSE_MS = 750;

interface SearchBarProps {
  setCurrentTermToSearch: (term: string) => void;
  setTimestampFromSearchInput?: (time: number) => void;
  /** Called at each press on the bar. */
  onFocusCallback?: () => void;
  inputPlaceholder?: string;
  cancelButtonLabel?: string;
  autoFocus?: boolean;
  isLoading?: boolean;
  backButton?: ReactNode;
  style?: StyleProp<ViewStyle>;
  searchBarContainerStyle?: StyleProp<ViewStyle>;
}

/** With suggestions on, it searches on submit or at a picked suggestion; else when typing pauses. */
export function SearchBar({
  setCurrentTermToSearch,
  setTimestampFromSearchInput,
  onFocusCallback,
  inputPlaceholder,
  backButton,
  searchBarContainerStyle,
  ...inputProps
}: SearchBarProps) {
  const hasSuggestions = useFeatureFlag('searchSuggestions');
  const [searchTerm, setSearchTerm] = useState('');
  const [hasFocus, setHasFocus] = useState(false);
  const searchAfterPause = useDebounced(setCurrentTermToSearch, TYPING_PAUSE_MS);
  const isFocused = hasSuggestions && hasFocus;
  const input = useRef<TextFieldHandle>(null);

  const leave = (event: BlurEvent) => {
    if (!isInputFocusKept(event)) setHasFocus(false);
  };
  /** A button that goes when it is pressed would take the keyboard's focus with it. */
  const returnFocus = () => {
    if (isFocused) input.current?.focus();
  };

  const search = (text: string) => {
    searchAfterPause.cancel();
    setSearchTerm(text);
    setCurrentTermToSearch(text);
  };
  const onChangeText = (text: string) => {
    setTimestampFromSearchInput?.(Date.now());
    if (!text) {
      returnFocus();
      return search('');
    }
    setSearchTerm(text);
    if (!hasSuggestions) searchAfterPause(text);
  };
  const onSuggestionPress = (text: string) => {
    returnFocus();
    search(text);
    AnalyticsService.trackSearchSuggestionClicked({ 'Search Term': text });
  };

  return (
    <>
      <View style={[styles.row, Boolean(backButton) && styles.withBack, searchBarContainerStyle]}>
        {backButton}
        <SearchBarInput
          {...inputProps}
          ref={input}
          value={searchTerm}
          placeholder={inputPlaceholder}
          isFocused={isFocused}
          onPress={onFocusCallback}
          onChangeText={onChangeText}
          onSubmitEditing={({ nativeEvent }) => {
            if (hasSuggestions) search(nativeEvent.text ?? '');
          }}
          onFocusTextInput={() => setHasFocus(true)}
          onBlurTextInput={leave}
          onCancelPress={() => {
            setHasFocus(false);
            search('');
          }}
        />
      </View>
      {hasSuggestions && (
        <SearchSuggestions
          searchTerm={searchTerm}
          visible={isFocused}
          onBlur={leave}
          onSuggestionPress={onSuggestionPress}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.row, zIndex: 2, width: '100%', paddingLeft: vp(16), paddingRight: vp(16) },
  withBack: { paddingRight: '4%' },
});
