import { deburr } from 'es-toolkit/string/deburr';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { validateStringCharacters } from '@/lib/validators/patterns';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectCountries, selectSelectedCountry } from '@/state/session/sessionSelectors';
import { type Country, setSelectedCountry } from '@/state/session/sessionSlice';
import { FlatListModalWrapper, SearchBarInput } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { CountryItemRow } from './CountryItemRow';
import { useCountrySections } from './countrySections';

/** Sets the session's selected country, which every phone field reads. */
export function AllCountriesListScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const close = useCloseSheet();
  const selectedCountry = useAppSelector(selectSelectedCountry);
  const [searchText, setSearchText] = useState('');
  const sections = useCountrySections(useAppSelector(selectCountries), searchText);

  const search = (typed: string) => {
    const text = deburr(typed);
    if (validateStringCharacters.test(text)) setSearchText(text);
  };
  const choose = ({ name, dialCode, flag, isoCode }: Country) => {
    dispatch(setSelectedCountry({ name, dialCode, flag, isoCode }));
    setSearchText('');
    close();
  };

  return (
    <FlatListModalWrapper<Country>
      fullScreen
      withKeyboardAvoidingView
      headerTitle={t('Country Name')}
      headerPosition="center"
      headerAnimThreshold={0}
      onClose={close}
      ListHeaderComponent={
        <View style={styles.search}>
          <SearchBarInput
            placeholder={t('Enter country name')}
            value={searchText}
            onChangeText={search}
          />
        </View>
      }
      sections={sections}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) => <SectionTitle title={section.title} />}
      renderItem={({ item }) => (
        <CountryItemRow
          data={item}
          selected={item.isoCode === selectedCountry.isoCode}
          onPress={choose}
        />
      )}
    />
  );
}

function SectionTitle({ title }: { title: string }) {
  if (!title) return null;
  return (
    <Text role="heading" style={styles.sectionTitle}>
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  search: { padding: vp(8) },
  sectionTitle: {
    ...Typography.label1,
    marginTop: vp(16),
    marginBottom: vp(8),
    paddingHorizontal: vp(20),
    color: Colors.supportSecondary600,
  },
});
