import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, Touchable } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { PUSettingsMenuItem } from './PUSettingsMenuItem';

interface HubPickerProps {
  hubIds: string[];
  selected: string;
  onPick: (hubId: string) => void;
}

/** Shows the selected hub; a press opens the list of the others. */
export function HubPicker({ hubIds, selected, onPick }: HubPickerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const pick = (hubId: string) => {
    setIsOpen(false);
    onPick(hubId);
  };
  return (
    <PUSettingsMenuItem
      leftLabel="Hub:"
      rightLabel={selected || 'Hub Id'}
      onPress={() => setIsOpen(!isOpen)}
    >
      {isOpen && (
        <View role="radiogroup" accessibilityLabel="Hub">
          {hubIds.map((hubId) => (
            <Touchable
              key={hubId}
              role="radio"
              aria-checked={hubId === selected}
              onPress={() => pick(hubId)}
              style={styles.hub}
            >
              <Text style={[Typography.subtitle2, Styles.flex1]}>{hubId}</Text>
              {hubId === selected && <Icon name="check" size={20} />}
            </Touchable>
          ))}
        </View>
      )}
    </PUSettingsMenuItem>
  );
}

const styles = StyleSheet.create({
  hub: { ...Styles.rowCenterItems, minHeight: vp(44), paddingStart: vp(12) },
});
