import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Styles, Typography, vp } from '@/ui/theme';

interface SampleProps {
  title: string;
  children: ReactNode;
}

/** A family of components, each in its states. */
export function Sample({ title, children }: SampleProps) {
  return (
    <View style={styles.sample}>
      <Text role="heading" style={Typography.hero2}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export function SampleRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const styles = StyleSheet.create({
  sample: { gap: vp(16), paddingHorizontal: vp(16) },
  row: { ...Styles.rowCenterItems, ...Styles.wrap, gap: vp(16) },
});
