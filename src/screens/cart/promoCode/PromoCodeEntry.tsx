import { type Ref, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useText } from '@/i18n/useText';
import { ClearInputButton, GeneralButton, TextField } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface PromoCodeEntryProps {
  input: string;
  hasError: boolean;
  loading: boolean;
  disable: boolean;
  fieldRef?: Ref<ViewInstance>;
  onChange: (text: string) => void;
  onAdd: () => void;
}

/** The text field for a code, beside its button. */
export function PromoCodeEntry({
  input,
  hasError,
  loading,
  disable,
  fieldRef,
  onChange,
  onAdd,
}: PromoCodeEntryProps) {
  const t = useText();
  const [isFocused, setIsFocused] = useState(false);
  const placeholder = t('Enter the promo code');
  const accent = hasError ? Colors.systemError400 : Colors.accentSecondary300;
  return (
    <View style={styles.row}>
      <View
        ref={fieldRef}
        style={[styles.field, (hasError || isFocused) && { borderColor: accent }]}
      >
        <TextField
          testID="promo-code-input"
          disableFloatingLabel
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          value={input}
          editable={!loading && !disable}
          onChangeText={onChange}
          onSubmitEditing={input ? onAdd : undefined}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          autoCapitalize="characters"
          autoCorrect={false}
          allowFontScaling={false}
          containerStyle={Styles.flex1}
          style={styles.input}
        />
        {input !== '' && (
          <ClearInputButton
            iconColor={accent}
            iconBackgroundColor={Colors.supportSecondary100}
            onPress={() => onChange('')}
          />
        )}
      </View>
      <GeneralButton
        testID="promo-code-add-button"
        label={hasError && input ? t('Try Again @coupon') : t('Add')}
        labelStyle={styles.buttonLabel}
        labelProps={{ adjustsFontSizeToFit: true }}
        disabled={!input || disable}
        shouldShowLoading={loading}
        onPress={onAdd}
        shadow={false}
        avoidInnerPadding
        avoidMinWidth
        borderRadius={12}
        containerStyle={styles.buttonBox}
        buttonStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, gap: vp(16) },
  field: {
    ...Styles.rowCenterItems,
    flex: 1,
    borderBottomWidth: 1,
    borderColor: Colors.supportSecondary100,
  },
  input: { ...Typography.body3, height: vp(41) },
  buttonBox: { width: vp(98) },
  button: { height: vp(42), paddingHorizontal: vp(6) },
  buttonLabel: { fontSize: vp(14) },
});
