import { StyleSheet, View } from 'react-native';
import { ClearInputButton, Icon, TextField } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

interface PlaygroundSearchProps {
  searchText: string;
  setSearchText: (text: string) => void;
}

export function PlaygroundSearch({ searchText, setSearchText }: PlaygroundSearchProps) {
  return (
    <View style={styles.bar}>
      <Icon name="search" size={vp(18)} color={Colors.supportSecondary600} />
      <TextField
        testID="playground-search"
        accessibilityLabel="Search"
        placeholder="Search"
        value={searchText}
        onChangeText={setSearchText}
        autoCapitalize="none"
        autoCorrect={false}
        disableFloatingLabel
        containerStyle={Styles.flex1}
      />
      {searchText !== '' && <ClearInputButton onPress={() => setSearchText('')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...Styles.rowCenterItems,
    gap: vp(10),
    height: vp(41),
    paddingLeft: vp(12),
    borderRadius: vp(12),
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
  },
});
