import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { Screen } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface AuthPageProps {
  header: ReactNode;
  children: ReactNode;
  testID?: string;
}

/** A header over a form that stays above the keyboard, and scrolls when it does not fit. */
export function AuthPage({ header, children, testID }: AuthPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Screen testID={testID}>
      <KeyboardAvoidingView enabled style={Styles.flex1}>
        {header}
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
        >
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: vp(20) },
});

export const formStyles = StyleSheet.create({
  title: { ...Typography.hero2, marginTop: vp(24), color: Colors.supportPrimary400 },
  error: { ...Typography.label2, marginTop: vp(6), color: Colors.systemError400 },
  /** Pushes the main button to the bottom of the page. */
  submit: { marginTop: 'auto', marginBottom: vp(16), paddingTop: vp(24) },
});
