import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { IS_ANDROID } from '@/platform/constants';
import { Icon, TextField, LiveText } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

const SHAPE_OPACITIES = [1, 0.8, 0.6];
const AT_START = { start: 0, end: 0 };

interface MapInputProps {
  inputValue: string;
  isInputFocused: boolean;
  /** Whether an address is on its way. */
  isLookingUp: boolean;
  disabledButton: boolean;
  isInValidAddress: boolean;
  isInvalidNotCompleteAddress: boolean;
  handleChangeText: (text: string) => void;
  handleFocus: () => void;
  handleBlur: () => void;
}

function dynamicStyles({ isInValidAddress, inputValue, disabledButton }: MapInputProps) {
  if (isInValidAddress) return { borderColor: Colors.systemError400 };
  return {
    borderColor: inputValue && !disabledButton ? Colors.accentPrimary500 : Colors.pastelGrey,
  };
}

export function MapInput(props: MapInputProps) {
  const { inputValue, isInputFocused } = props;
  const t = useText();
  const showsShapes = props.isLookingUp && !inputValue && !isInputFocused;
  const error = props.isInvalidNotCompleteAddress
    ? t('Please ensure that your address contains a street name. Our riders need it to find you!')
    : t(
        'Please ensure that your address contains a street name and number. Our riders need it to find you!',
      );

  return (
    <>
      <View>
        <TextField
          testID="input-address"
          label={t('Address')}
          labelColor={Colors.supportSecondary600}
          labelStyle={Typography.label2}
          disableFloatingLabel
          value={inputValue}
          placeholder={showsShapes ? undefined : t('Type your Address')}
          multiline
          numberOfLines={2}
          submitBehavior="blurAndSubmit"
          // What a browser reads instead.
          blurOnSubmit
          autoCorrect={false}
          // Android would otherwise show the end of a long address.
          selection={IS_ANDROID && !isInputFocused ? AT_START : undefined}
          onChangeText={props.handleChangeText}
          onFocus={props.handleFocus}
          onBlur={props.handleBlur}
          style={styles.input}
          fieldStyle={[styles.field, dynamicStyles(props)]}
        />
        {showsShapes && (
          <View style={styles.shapes}>
            {SHAPE_OPACITIES.map((opacity) => (
              <Icon
                key={opacity}
                name="main-shape"
                width={10}
                height={14}
                color={Colors.accentPrimary500}
                style={{ opacity }}
              />
            ))}
          </View>
        )}
      </View>
      {props.isInValidAddress && (
        <LiveText role="alert" style={styles.error}>
          {error}
        </LiveText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { paddingRight: vp(40), paddingBottom: vp(6), borderBottomWidth: 1 },
  input: { height: vp(42), lineHeight: vp(21), textAlignVertical: 'top' },
  shapes: {
    ...Styles.row,
    position: 'absolute',
    bottom: vp(28),
    gap: vp(4),
    pointerEvents: 'none',
  },
  error: { ...Typography.label2, marginTop: vp(6), color: Colors.systemError300 },
});
