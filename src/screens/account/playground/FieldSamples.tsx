/*
 * Shows text fields and checkboxes in their main states: editable, filled, read-only, wrong,
 * disabled, small and recoloured. The e-mail field and the terms checkbox are controlled from here
 * and respond to input. The others have fixed values and no change handler, so nothing here stores
 * an edit to them.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Checkbox, TextField } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { Sample, SampleRow } from './Sample';

export function FieldSamples() {
  // Starts empty, so the placeholder shows first. The address is validated on blur, not while it
  // is being typed.
  const [email, setEmail] = useState('');
  const [isAccepted, setAccepted] = useState(true);
  return (
    <Sample title="Forms">
      <TextField
        testID="playground-email"
        label="E-mail"
        placeholder="maria@example.com"
        value={email}
        onChangeText={setEmail}
        autoCapitalize="none"
        keyboardType="email-address"
        validate="email"
        validateOnBlur
        validationMessage="This is not an e-mail address"
        enableErrors
        fieldStyle={styles.field}
      />
      <TextField label="First name" value="Maria" fieldStyle={styles.field} />
      <TextField label="CPF" value="123.456.789-09" editable={false} fieldStyle={styles.field} />
      <TextField
        label="Coupon"
        value="WELCOME"
        validationMessage="This coupon has expired"
        enableErrors
        fieldStyle={[styles.field, styles.wrongField]}
      />
      <Checkbox
        testID="playground-terms"
        label="I accept the terms of use"
        value={isAccepted}
        onValueChange={setAccepted}
      />
      <SampleRow>
        <Checkbox accessibilityLabel="Off" disabled />
        <Checkbox accessibilityLabel="Off" value disabled />
        <Checkbox accessibilityLabel="Small" value size={16} borderRadius={4} />
        <Checkbox accessibilityLabel="Green" value color={Colors.systemSuccess400} />
      </SampleRow>
    </Sample>
  );
}

/**
 * The coupon field lists wrongField after field, because the later entry wins: only the colour of
 * the bottom border changes, while its width and the padding stay.
 */
const styles = StyleSheet.create({
  field: {
    paddingBottom: vp(8),
    borderBottomWidth: 1,
    borderBottomColor: Colors.supportSecondary200,
  },
  wrongField: { borderBottomColor: Colors.systemError400 },
});
