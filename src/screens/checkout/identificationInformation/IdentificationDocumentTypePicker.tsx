import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import type { IdType } from '@/state/schemaEnums.generated';
import { Icon, Touchable, fieldStyles } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import {
  type IdTypeOption,
  IdentificationDocumentTypePickerItemsList,
} from './IdentificationDocumentTypePickerItemsList';

interface TypePickerProps {
  options: IdTypeOption[];
  selectedIdType: IdType;
  onSelectedIdTypeChange: (type: IdType) => void;
  pickerEnabled?: boolean;
}

export function IdentificationDocumentTypePicker({
  options,
  selectedIdType,
  onSelectedIdTypeChange,
  pickerEnabled = true,
}: TypePickerProps) {
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  const choose = (type: IdType) => {
    setOpen(false);
    onSelectedIdTypeChange(type);
  };

  return (
    <View style={styles.picker}>
      <Touchable
        testID="identification-information-document-type-picker"
        aria-expanded={pickerEnabled ? isOpen : undefined}
        onPress={pickerEnabled ? () => setOpen(!isOpen) : undefined}
        style={fieldStyles.underline}
      >
        <Text style={Typography.label2}>{t('ID Type')}</Text>
        <View style={styles.value}>
          <Text style={Typography.body3}>
            {options.find(({ value }) => value === selectedIdType)?.label}
          </Text>
          {pickerEnabled && <Icon name="chevron-down" color={Colors.supportPrimary300} />}
        </View>
      </Touchable>
      {isOpen && pickerEnabled && (
        <IdentificationDocumentTypePickerItemsList
          items={options}
          selectedIdType={selectedIdType}
          itemSelectionChanged={choose}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { marginTop: vp(24) },
  value: { ...Styles.rowBetweenCenterItems, height: vp(36) },
});
