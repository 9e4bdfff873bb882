import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { keepsInputFocus } from '@/platform/browser/keepFocus';
import { IS_ANDROID } from '@/platform/constants';
import { useIsKeyboardVisible } from '@/platform/device/useKeyboard';
import { Button } from '../buttons/Button';
import { ClearInputButton } from '../buttons/ClearInputButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { Typography } from '../theme/typography';
import { vp } from '../theme/vp';
import { TextField } from './TextField';
import type { TextFieldHandle } from './types';
import { useInputFocusStateManagement } from './useInputFocusStateManagement';

export const SEARCH_BAR_HEIGHT = vp(41);

interface SearchBarInputProps extends Pick<
  TextInputProps,
  'value' | 'placeholder' | 'autoFocus' | 'onChangeText' | 'onSubmitEditing'
> {
  ref?: Ref<TextFieldHandle>;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onFocusTextInput?: () => void;
  /** Called for the buttons beside the input too, and then perhaps twice. */
  onBlurTextInput?: ViewProps['onBlur'];
  /** Shows a spinner in place of the clear button. */
  isLoading?: boolean;
  /** Either of these two shows the Cancel button. */
  isFocused?: boolean;
  showCancelButton?: boolean;
  cancelButtonLabel?: string;
  onCancelPress?: () => void;
  /** A press only calls `onPress`. */
  preventFocus?: boolean;
}

export function SearchBarInput({
  ref,
  style,
  onPress,
  placeholder,
  onFocusTextInput,
  onBlurTextInput,
  isLoading,
  isFocused,
  showCancelButton,
  cancelButtonLabel = 'Cancel',
  onCancelPress,
  preventFocus = false,
  ...inputProps
}: SearchBarInputProps) {
  const input = useRef<TextFieldHandle>(null);
  useImperativeHandle(ref, () => input.current as TextFieldHandle);
  const name = placeholder || 'Search';
  useInputFocusStateManagement(input);
  // An input reads `autoFocus` only when it mounts, and a tab's input mounts before the tab opens.
  const { autoFocus } = inputProps;
  useEffect(() => {
    if (autoFocus) input.current?.focus();
  }, [autoFocus]);
  // Android's back button hides the keyboard but leaves the focus in the input.
  useIsKeyboardVisible({
    isActive: IS_ANDROID,
    keyboardHiddenCallback: () => input.current?.blur(),
  });

  const press = () => {
    if (!preventFocus) input.current?.focus();
    onPress?.();
  };
  const cancel = () => {
    input.current?.blur();
    onCancelPress?.();
  };

  return (
    <View {...keepsInputFocus} onBlur={onBlurTextInput} style={styles.bar}>
      <Touchable
        role={preventFocus ? 'button' : 'none'}
        activeOpacity={1}
        testID="search-bar-wrapper"
        // Keyboards and screen readers go straight to the input, unless the row is only a button.
        accessible={preventFocus}
        accessibilityLabel={preventFocus ? name : undefined}
        focusable={preventFocus}
        onPress={press}
        style={[styles.row, style]}
      >
        <Icon name="search" size={vp(18)} color={Colors.supportSecondary600} />
        <View style={styles.field}>
          <TextField
            {...inputProps}
            ref={input}
            testID="search-bar-input"
            accessibilityLabel={name}
            placeholder={name}
            tabIndex={preventFocus ? -1 : 0}
            onFocus={() => onFocusTextInput?.()}
            onBlur={onBlurTextInput}
            returnKeyType="search"
            autoCapitalize="none"
            autoCorrect={false}
            allowFontScaling={false}
          />
        </View>
        {Boolean(inputProps.value) && (
          <ClearInputButton isLoading={isLoading} onPress={() => inputProps.onChangeText?.('')} />
        )}
      </Touchable>
      {(showCancelButton || isFocused) && (
        <Button
          testID="cancel-search"
          label={cancelButtonLabel}
          labelStyle={styles.cancelLabel}
          backgroundColor={Colors.transparent}
          avoidMinWidth
          avoidInnerPadding
          onPress={cancel}
          style={styles.cancel}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...Styles.rowCenterItems, width: '100%', flexShrink: 1 },
  row: {
    ...Styles.rowCenterItems,
    flex: 1,
    gap: vp(10),
    height: SEARCH_BAR_HEIGHT,
    paddingLeft: vp(12),
    borderRadius: vp(12),
    borderWidth: 1,
    borderColor: Colors.accentSecondary100,
    backgroundColor: Colors.backgroundPrimary50,
  },
  field: { flex: 1, pointerEvents: 'none' },
  cancel: { height: SEARCH_BAR_HEIGHT, paddingLeft: vp(12) },
  cancelLabel: { ...Typography.body2, color: Colors.accentPrimary500 },
});
