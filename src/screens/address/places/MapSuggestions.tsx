import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { keepsInputFocus } from '@/platform/browser/keepFocus';
import type { Prediction } from '@/platform/maps/placesTypes';
import { Icon, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, WINDOW_HEIGHT, vp } from '@/ui/theme';

/** On a shorter screen the keyboard leaves room for three rows. */
const MAX_ROWS = WINDOW_HEIGHT < 900 ? 3 : undefined;

interface MapSuggestionsProps {
  autoCompleteResults: Prediction[];
  onSuggestionPress: (placeId: string, text: string) => void;
}

export function MapSuggestions({ autoCompleteResults, onSuggestionPress }: MapSuggestionsProps) {
  if (!autoCompleteResults.length) return null;
  return (
    <View {...generateTestID('map-suggestions-list')} {...keepsInputFocus} style={styles.list}>
      {autoCompleteResults.slice(0, MAX_ROWS).map((location) => (
        <SuggestionNoHighlight
          key={location.placeID}
          location={location}
          onPress={() => {
            onSuggestionPress(location.placeID, location.fullText);
            Keyboard.dismiss();
          }}
        />
      ))}
    </View>
  );
}

interface SuggestionProps {
  location: Prediction;
  onPress: () => void;
}

function SuggestionNoHighlight({ location, onPress }: SuggestionProps) {
  return (
    <Touchable
      {...generateTestID(location.fullText)}
      accessibilityLabel={location.fullText}
      onPress={onPress}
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
