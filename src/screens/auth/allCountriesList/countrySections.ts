import { deburr } from 'es-toolkit/string/deburr';
import { escapeRegExp } from 'es-toolkit/string/escapeRegExp';
import { useText } from '@/i18n/useText';
import type { Country } from '@/state/session/sessionSlice';
import type { SheetSection } from '@/ui';

type CountrySection = SheetSection<Country>;

const MAIN_COUNTRIES = ['BR', 'MX', 'PE'];

const NO_RESULT: CountrySection[] = [
  { id: 'no-result', title: '', data: [{ name: '', isoCode: '', dialCode: '', flag: '' }] },
];

const sectionIdOf = ({ isoCode }: Country) => (MAIN_COUNTRIES.includes(isoCode) ? 'main' : 'other');

/** In `searchText`, "." stands for any one character, such as an accented letter. */
export function mapCountriesToSections(
  countries: Country[],
  searchText: string,
  emptySections: CountrySection[],
): CountrySection[] {
  const pattern = new RegExp(
    searchText.trim().toLowerCase().split('.').map(escapeRegExp).join('.'),
  );
  const found = countries.filter(({ name, dialCode }) =>
    [name, deburr(name), dialCode].some((text) => pattern.test(text.toLowerCase())),
  );
  const sections = emptySections
    .map((section) => ({
      ...section,
      data: found.filter((country) => sectionIdOf(country) === section.id),
    }))
    .filter(({ data }) => data.length > 0);
  return sections.length > 0 ? sections : NO_RESULT;
}

export function useCountrySections(countries: Country[], searchText: string) {
  const t = useText();
  const main = t('Main location');
  const other = t('Other location');
  return mapCountriesToSections(countries, searchText, [
    { id: 'main', title: main, data: [] },
    { id: 'other', title: other, data: [] },
  ]);
}
