import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { useHeldWhilePressed } from '@/lib/useHeldWhilePressed';
import { keepsInputFocus } from '@/platform/browser/keepFocus';
import { RichText, Touchable, type TouchableProps, generateTestID, useSaidSuggestions } from '@/ui';
import { Colors, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';
import { type SuggestionEntry, useSearchSuggestions } from './useSearchSuggestions';

const FADE_MS = 100;
/** The server's HTML may only emphasise: a link or a list in it is shown as its text. */
const OTHER_TAGS = /<(?!\/?(?:p|strong|em)>)[^>]*>?/gi;

interface SearchSuggestionsProps extends Pick<ViewProps, 'onBlur'> {
  searchTerm: string;
  visible: boolean;
  onSuggestionPress: (text: string) => void;
}

export function SearchSuggestions({
  searchTerm,
  visible,
  onSuggestionPress,
  onBlur,
}: SearchSuggestionsProps) {
  const suggestions = useSearchSuggestions(searchTerm);
  const [picked, setPicked] = useState('');
  if (picked && picked !== searchTerm) setPicked('');
  if (picked || !visible || !searchTerm) return null;

  const pick = (text: string) => {
    setPicked(text);
    onSuggestionPress(text);
  };
  return <SuggestionPanel typed={searchTerm} newest={suggestions} onPick={pick} onBlur={onBlur} />;
}

interface SuggestionPanelProps extends Pick<ViewProps, 'onBlur'> {
  typed: string;
  newest: SuggestionEntry[];
  onPick: (text: string) => void;
}

function SuggestionPanel({ typed, newest, onPick, onBlur }: SuggestionPanelProps) {
  const [suggestions, holdDuring] = useHeldWhilePressed(newest);
  useSaidSuggestions(
    suggestions.map(({ text }) => text),
    typed,
  );
  return (
    <View
      {...generateTestID('search-suggestions-container')}
      {...keepsInputFocus}
      onBlur={onBlur}
      style={[styles.panel, suggestions.length > 0 && styles.filled]}
    >
      {suggestions.map((suggestion, index) => (
        <Animated.View
          key={`${suggestion.text}_${index}`}
          entering={FadeInUp.duration(FADE_MS)}
          exiting={FadeOutUp.duration(FADE_MS)}
        >
          <Suggestion {...suggestion} {...holdDuring(() => onPick(suggestion.text))} />
        </Animated.View>
      ))}
    </View>
  );
}

type SuggestionProps = SuggestionEntry & TouchableProps;

function Suggestion({ text, highlightHtml, ...pressEvents }: SuggestionProps) {
  return (
    <Touchable {...pressEvents} testID={`search-suggestion-entry-${text}`} style={styles.row}>
      <RichText
        text={highlightHtml.replace(OTHER_TAGS, '')}
        stylesheet={textStyles}
        textComponentProps={{ numberOfLines: 1 }}
      />
    </Touchable>
  );
}

const textStyles = StyleSheet.create({
  p: Typography.label116,
  em: { ...Typography.label116, color: Colors.accentPrimary500 },
});

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    zIndex: 2,
    top: vp(42),
    width: WINDOW_WIDTH,
    backgroundColor: Colors.backgroundPrimary50,
  },
  filled: { paddingVertical: vp(6), boxShadow: '0 12px 12px -8px rgba(0, 19, 59, 0.16)' },
  row: { justifyContent: 'center', height: vp(44), paddingHorizontal: vp(28) },
});
