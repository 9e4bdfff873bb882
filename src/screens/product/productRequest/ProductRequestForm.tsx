import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GROWS_WITH_TEXT } from '@/platform/browser/growingInput';
import { GeneralButton, IconButton, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface ProductRequestFormProps {
  onSend: (request: string) => void;
}

export function ProductRequestForm({ onSend }: ProductRequestFormProps) {
  const t = useText();
  const [request, setRequest] = useState('');
  const question = t('What item would you like to find at Tovu?');

  const send = () => {
    onSend(request);
    setRequest('');
  };

  return (
    <View style={styles.form}>
      <Text style={[Typography.titleSmall1, { color: Colors.supportPrimary300 }]}>{question}</Text>
      <View style={styles.inputRow}>
        <TextInput
          {...generateTestID('product-request-input')}
          accessibilityLabel={question}
          multiline
          value={request}
          onChangeText={setRequest}
          placeholder={t('Example: Vegan food')}
          placeholderTextColor={Colors.supportSecondary500}
          selectionColor={Colors.supportSecondary300}
          style={[styles.input, GROWS_WITH_TEXT]}
        />
        {request !== '' && (
          <IconButton
            iconName="close-small"
            accessibilityLabel={t('Clear')}
            hitSlop={Styles.hitSlop}
            onPress={() => setRequest('')}
          />
        )}
      </View>
      <GeneralButton
        testID="product-request-action-button"
        label={t('Send suggestion')}
        disabled={request === ''}
        onPress={send}
        buttonStyle={styles.button}
        containerStyle={Styles.marginBottom8}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: {
    marginTop: vp(16),
    paddingTop: vp(24),
    paddingHorizontal: vp(16),
    borderTopWidth: 1,
    borderTopColor: Colors.supportSecondary100,
  },
  inputRow: {
    ...Styles.rowCenterItems,
    marginTop: vp(16),
    marginBottom: vp(48),
    borderBottomWidth: 1,
    borderBottomColor: Colors.accentPrimary500,
  },
  input: {
    ...Typography.body3,
    flex: 1,
    maxHeight: vp(100),
    paddingHorizontal: 0,
    paddingVertical: vp(8),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  button: { height: vp(53) },
});
