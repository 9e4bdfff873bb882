import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useText } from '@/i18n/useText';
import { generateTestID } from '../generateTestID';
import { Colors, Styles, Typography, vp } from '../theme';

export const CODE_MAX_LENGTH = 6;

interface OtpInputProps {
  code: string;
  /** Called with the whole text on every change. */
  onCodeChanged: (code: string) => void;
  /** Only colours the cells; the owner shows the text. */
  errorMessage?: string;
  cellCount?: number;
}

/** A one-time-code field: one cell for each digit, under an invisible text input. */
export function OtpInput({
  code,
  onCodeChanged,
  errorMessage,
  cellCount = CODE_MAX_LENGTH,
}: OtpInputProps) {
  const t = useText();
  const [hasFocus, setHasFocus] = useState(false);
  const focusedIndex = hasFocus ? Math.min(code.length, cellCount - 1) : undefined;
  return (
    <View>
      <View aria-hidden style={styles.cells}>
        {Array.from({ length: cellCount }, (_, index) => (
          <View
            key={index}
            {...generateTestID(`otp-cell-${index}`)}
            style={[
              styles.cell,
              Boolean(errorMessage) && styles.errorCell,
              index === focusedIndex && styles.focusedCell,
            ]}
          >
            <Text {...generateTestID(`otp-cell-text-${index}`)} style={styles.digit}>
              {code[index]}
            </Text>
            {index === focusedIndex && !code[index] && <Cursor />}
          </View>
        ))}
      </View>
      <TextInput
        accessibilityLabel={t('Code')}
        testID="verification-code-input"
        autoFocus
        value={code}
        // No `maxLength`: it would cut off a pasted "123 456" before the space is removed.
        onChangeText={(text) => {
          const newCode = text.replace(/[\s-]/g, '').slice(0, cellCount);
          if (newCode !== code) onCodeChanged(newCode);
        }}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        autoCorrect={false}
        caretHidden
        style={[StyleSheet.absoluteFill, styles.input]}
      />
    </View>
  );
}

function Cursor() {
  const isReduced = useReducedMotion();
  return <Animated.View style={[styles.cursor, !isReduced && blink]} />;
}

const blink = {
  animationName: {
    '0%': { opacity: 1 },
    '40%': { opacity: 1 },
    '50%': { opacity: 0 },
    '90%': { opacity: 0 },
  },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: vp(8) },
  cell: {
    ...Styles.centerContent,
    flexShrink: 1,
    width: vp(50),
    height: vp(50),
    borderBottomWidth: vp(4),
    borderBottomColor: Colors.supportSecondary300,
  },
  errorCell: { borderBottomColor: Colors.systemError400 },
  focusedCell: { borderBottomColor: Colors.supportPrimary400 },
  digit: { ...Typography.numbers1, color: Colors.supportPrimary400 },
  cursor: {
    position: 'absolute',
    width: 2,
    height: vp(26),
    backgroundColor: Colors.accentPrimary500,
  },
  // iOS sends no touches to a view with an opacity of 0.01 or less. With a tiny font every tap
  // lands behind the text, so that typing always continues at the end.
  input: {
    opacity: 0.02,
    fontSize: 1,
    color: 'transparent',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
