import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { generateTestID } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

interface CheckoutSectionProps {
  sectionTitle: string;
  hideSeparator?: boolean;
  /** The prefix of the block's and the title's test identifiers. */
  testId?: string;
  children?: ReactNode;
}

export function CheckoutSection({
  sectionTitle,
  hideSeparator = false,
  testId,
  children,
}: CheckoutSectionProps) {
  return (
    <View
      {...(testId && generateTestID(`${testId}-section`))}
      style={[sectionStyles.block, hideSeparator && sectionStyles.withoutSeparator]}
    >
      <Text
        {...(testId && generateTestID(`${testId}-section-title`))}
        role="heading"
        style={sectionStyles.title}
      >
        {sectionTitle}
      </Text>
      {children}
    </View>
  );
}

/** Also for the sections that have a header of their own. */
export const sectionStyles = StyleSheet.create({
  block: { padding: vp(16), borderBottomWidth: 1, borderBottomColor: Colors.accentSecondary100 },
  withoutSeparator: { paddingBottom: 0, borderBottomWidth: 0 },
  title: { ...Typography.hero3, marginBottom: vp(8) },
});
