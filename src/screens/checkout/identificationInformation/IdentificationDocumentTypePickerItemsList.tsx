import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { IdType } from '@/state/schemaEnums.generated';
import { Touchable } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

export interface IdTypeOption {
  value: IdType;
  label: string;
}

interface ItemsListProps {
  items: IdTypeOption[];
  selectedIdType: IdType;
  itemSelectionChanged: (type: IdType) => void;
}

export function IdentificationDocumentTypePickerItemsList({
  items,
  selectedIdType,
  itemSelectionChanged,
}: ItemsListProps) {
  const [pressedIndex, setPressedIndex] = useState<number>();
  const highlighted = pressedIndex ?? items.findIndex(({ value }) => value === selectedIdType);
  return (
    <View role="menu" style={styles.card}>
      {items.map(({ value, label }, index) => (
        <IdentificationDocumentTypePickerItem
          key={value}
          label={label}
          index={index}
          highlight={index === highlighted}
          onPress={() => itemSelectionChanged(value)}
          onPressIn={setPressedIndex}
          onPressOut={() => setPressedIndex(undefined)}
        />
      ))}
    </View>
  );
}

interface ItemProps extends Record<
  'onPress' | 'onPressIn' | 'onPressOut',
  (index: number) => void
> {
  label: string;
  index: number;
  highlight: boolean;
}

function IdentificationDocumentTypePickerItem({
  label,
  index,
  highlight,
  onPress,
  onPressIn,
  onPressOut,
}: ItemProps) {
  return (
    <Touchable
      role="menuitem"
      onPress={() => onPress(index)}
      onPressIn={() => onPressIn(index)}
      onPressOut={() => onPressOut(index)}
      style={[styles.item, highlight && styles.highlighted]}
    >
      <Text style={[Typography.body3, highlight && styles.highlightedText]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: vp(8),
    borderRadius: vp(8),
    borderWidth: 1,
    borderColor: Colors.supportSecondary100,
    overflow: 'hidden',
  },
  item: { padding: vp(14) },
  highlighted: { backgroundColor: Colors.supportPrimary50 },
  highlightedText: { color: Colors.accentPrimary500 },
});
