import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useHeldWhilePressed } from '@/lib/useHeldWhilePressed';
import { keepsInputFocus } from '@/platform/browser/keepFocus';
import type { Prediction } from '@/platform/maps/placesTypes';
import { Icon, Touchable, type TouchableProps, generateTestID, useSaidSuggestions } from '@/ui';
import { Colors, Styles, Typography, WINDOW_HEIGHT, vp } from '@/ui/theme';

/** On a shorter screen the keyboard leaves room for three rows. */
const MAX_ROWS = WINDOW_HEIGHT < 900 ? 3 : undefined;

interface MapSuggestionsProps {
  autoCompleteResults: Prediction[];
  onSuggestionPress: (placeId: string, text: string) => void;
}

export function MapSuggestions({ autoCompleteResults, onSuggestionPress }: MapSuggestionsProps) {
  const [newest, holdDuring] = useHeldWhilePressed(autoCompleteResults);
  const suggestions = newest.slice(0, MAX_ROWS);
  useSaidSuggestions(suggestions.map(({ fullText }) => fullText));
  if (!suggestions.length) return null;
  return (
    <View {...generateTestID('map-suggestions-list')} {...keepsInputFocus} style={styles.list}>
      {suggestions.map((location) => (
        <SuggestionNoHighlight
          key={location.placeID}
          location={location}
          {...holdDuring(() => {
            onSuggestionPress(location.placeID, location.fullText);
            Keyboard.dismiss();
          })}
        />
      ))}
    </View>
  );
}

interface SuggestionProps extends TouchableProps {
  location: Prediction;
}

function SuggestionNoHighlight({ location, ...pressEvents }: SuggestionProps) {
  return (
    <Touchable
      {...generateTestID(location.fullText)}
      {...pressEvents}
      accessibilityLabel={location.fullText}
      style={styles.row}
    >
      <Icon name="other-address" size={vp(20)} color={Colors.supportSecondary600} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={Typography.body2}>
          {location.primaryText}
        </Text>
        <Text numberOfLines={3} style={styles.secondary}>
          {location.secondaryText}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: vp(6), borderBottomWidth: 1, borderColor: Colors.supportSecondary100 },
  row: { ...Styles.rowCenterItems, gap: vp(12), paddingVertical: vp(10) },
  texts: { flex: 1, gap: vp(2) },
  secondary: { ...Typography.body213, color: Colors.supportSecondary600 },
});
