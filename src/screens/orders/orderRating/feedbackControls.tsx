import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Checkbox, ClearInputButton, Icon, TextField, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface IssueProps {
  label: string;
  checked: boolean;
  onChange: () => void;
}

export function Issue({ label, checked, onChange }: IssueProps) {
  return (
    <View style={styles.issue}>
      <Checkbox accessibilityLabel={label} value={checked} onValueChange={onChange} />
      <Text aria-hidden style={[Typography.body2, Styles.flex1]}>
        {label}
      </Text>
    </View>
  );
}

interface SubIssueChipProps {
  label: string;
  subIssueType: string;
  active: boolean;
  onChange: (subIssueType: string, label: string) => void;
}

export function SubIssueChip({ label, subIssueType, active, onChange }: SubIssueChipProps) {
  return (
    <Touchable
      role="checkbox"
      aria-checked={active}
      activeOpacity={0.6}
      onPress={() => onChange(subIssueType, label)}
      style={[styles.chip, active && styles.activeChip]}
    >
      <Text style={[Typography.subtitle3, active && styles.activeLabel]}>{label}</Text>
    </Touchable>
  );
}

export function CommentField({
  value,
  onChange,
}: {
  value: string;
  onChange: (text: string) => void;
}) {
  const t = useText();
  return (
    <View style={styles.comment}>
      <TextField
        label={t('Leave a comment')}
        value={value}
        onChangeText={onChange}
        containerStyle={Styles.flex1}
      />
      {value !== '' && <ClearInputButton onPress={() => onChange('')} />}
    </View>
  );
}

export function ProductSelectionButton({
  onPressProductsSelection,
}: {
  onPressProductsSelection: () => void;
}) {
  const t = useText();
  return (
    <Touchable activeOpacity={0.6} onPress={onPressProductsSelection} style={styles.selection}>
      <Text style={styles.selectionLabel}>{t('Select products')}</Text>
      <Icon name="chevron-right" size={vp(20)} color={Colors.accentPrimary500} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  issue: { ...Styles.rowCenterItems, gap: vp(12) },
  chip: {
    paddingHorizontal: vp(14),
    paddingVertical: vp(10),
    borderRadius: vp(20),
    backgroundColor: Colors.supportPrimary50,
  },
  activeChip: { backgroundColor: Colors.supportPrimary200 },
  activeLabel: { color: Colors.backgroundPrimary50 },
  comment: {
    ...Styles.rowCenterItems,
    gap: vp(8),
    paddingHorizontal: vp(14),
    paddingVertical: vp(8),
    borderRadius: vp(16),
    backgroundColor: Colors.backgroundPrimary100,
  },
  selection: {
    ...Styles.rowBetweenCenterItems,
    padding: vp(14),
    borderRadius: vp(16),
    backgroundColor: Colors.backgroundPrimary100,
  },
  selectionLabel: { ...Typography.body4, color: Colors.accentPrimary500 },
});
