import { StyleSheet, Text } from 'react-native';
import type { Country } from '@/state/session/sessionSlice';
import { Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { CountryFlag } from '../countries/CountryFlag';

interface CountryItemRowProps {
  data: Country;
  selected: boolean;
  onPress: (country: Country) => void;
}

export function CountryItemRow({ data, selected, onPress }: CountryItemRowProps) {
  const { name, isoCode, dialCode, flag } = data;
  if (!isoCode || !name || !flag) return null;
  return (
    <Touchable
      testID={`country-item-${isoCode}`}
      role="radio"
      aria-checked={selected}
      onPress={() => onPress(data)}
      style={[styles.row, selected && styles.selectedRow]}
    >
      <CountryFlag uri={flag} />
      <Text style={selected ? Typography.body1 : Typography.body3}>{`${name}(+${dialCode})`}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Styles.rowCenterItems,
    gap: vp(14),
    height: vp(52),
    paddingHorizontal: vp(12),
    borderRadius: 12,
  },
  selectedRow: { backgroundColor: Colors.supportPrimary50 },
});
