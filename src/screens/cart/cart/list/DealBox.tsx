import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BundleSaveMoreContainer, BundleTitleContainer } from '@/screens/product';
import { Styles, vp } from '@/ui/theme';

interface DealBoxProps {
  bundleId: string;
  /** A "buy more and save" bundle. */
  isProgressive: boolean;
  /** Only for a progressive bundle, whose line carries the stepper while it is active. */
  hideTitle?: boolean;
  backgroundColor: string;
  children: ReactNode;
}

/** Frames the lines of a bundle, above its title and controls. */
export function DealBox({
  bundleId,
  isProgressive,
  hideTitle,
  backgroundColor,
  children,
}: DealBoxProps) {
  return (
    <View style={[styles.box, { backgroundColor }]}>
      {children}
      <View style={styles.controls}>
        {isProgressive ? (
          <BundleSaveMoreContainer
            bundleId={bundleId}
            onlyShowActiveDiscount
            preventMultipleActivations
            hideTitle={hideTitle}
          />
        ) : (
          <BundleTitleContainer bundleId={bundleId} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    ...Styles.alignSelfCenter,
    gap: vp(6),
    width: vp(343),
    padding: vp(7.5),
    borderRadius: vp(20),
  },
  controls: { paddingHorizontal: vp(6), paddingBottom: vp(2) },
});
