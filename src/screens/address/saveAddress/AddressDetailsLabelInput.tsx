import { StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '@/state/access';
import { selectLocaleConfig } from '@/state/session/sessionSelectors';
import { Icon, type IconName, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { getAddressLabelIcon, getAddressLabels } from '../addressLabels';

interface AddressDetailsLabelInputProps {
  inputValue: string;
  inputHandler: (labelId: string) => void;
}

export function AddressDetailsLabelInput({
  inputValue,
  inputHandler,
}: AddressDetailsLabelInputProps) {
  const { locale } = useAppSelector(selectLocaleConfig);
  // An object lists the key "999" before "001".
  const labels = Object.entries(getAddressLabels(locale)).sort(([a], [b]) => Number(a) - Number(b));
  return (
    <View role="radiogroup" style={styles.row}>
      {labels.map(([labelId, name]) => (
        <AddressLabelPill
          key={labelId}
          labelId={labelId}
          name={name}
          iconName={getAddressLabelIcon(labelId)}
          isSelected={labelId === inputValue}
          onPress={inputHandler}
        />
      ))}
    </View>
  );
}

interface AddressLabelPillProps {
  labelId: string;
  name?: string;
  iconName?: IconName;
  isSelected: boolean;
  onPress: (labelId: string) => void;
}

function AddressLabelPill({ labelId, name, iconName, isSelected, onPress }: AddressLabelPillProps) {
  const color = isSelected ? Colors.accentPrimary500 : Colors.supportSecondary700;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      onPress={() => onPress(labelId)}
      style={[styles.pill, isSelected && styles.selected]}
    >
      <Icon name={iconName ?? 'other-address'} size={vp(18)} color={color} />
      <Text style={[Typography.body4, { color }]}>{name}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.row, gap: vp(8) },
  pill: {
    ...Styles.rowCenterItems,
    gap: vp(6),
    height: vp(44),
    paddingHorizontal: vp(14),
    borderRadius: vp(22),
    backgroundColor: Colors.backgroundPrimary100,
  },
  selected: { backgroundColor: Colors.supportPrimary100 },
});
