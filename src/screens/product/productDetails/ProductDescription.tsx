import { type ComponentRef, type ReactNode, useRef } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import type { AdditionalProductDetails } from '@/api/parsers/products/productDetails';
import { useText } from '@/i18n/useText';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useIsJustOpened } from '@/navigation/useIsJustOpened';
import { ExpandableView, RichText, generateTestID, removeRootParagraph } from '@/ui';
import { FontFamilies, Typography, vp } from '@/ui/theme';

/** Descenders reach below the last line's box, where the clip would cut them. */
const DESCENDER_ROOM = 2;
const TWO_LINES = { collapsedHeight: 2 * Typography.body3.lineHeight + DESCENDER_ROOM };

/** The long description and the alcohol content, clipped to two lines until it is expanded. */
export function ProductDescription({ details }: { details?: AdditionalProductDetails }) {
  const t = useText();
  const { formatNumber } = useIntl();
  const { longDescription, alcoholPercentByVolume: percent } = details ?? {};
  if (!longDescription && !percent) return null;
  const alcohol = percent ? (
    <Text style={styles.alcohol}>
      {t('Alcohol {percent}% by Volume', { percent: formatNumber(percent) })}
    </Text>
  ) : null;
  return (
    <View {...generateTestID('pdp-product-description')} style={styles.block}>
      {longDescription ? (
        <ExpandableView config={TWO_LINES} style={styles.text}>
          <RichText
            text={removeRootParagraph(longDescription)}
            stylesheet={{ p: Typography.body3 }}
          />
          {alcohol}
        </ExpandableView>
      ) : (
        alcohol
      )}
    </View>
  );
}

/**
 * Keeps the usual room of a description that is loading. A shorter one gives it back at once while the
 * page has only just opened, and later only out of sight.
 */
export function DescriptionRoom({
  isLoading,
  children,
}: {
  isLoading: boolean;
  children: ReactNode;
}) {
  const room = useRef<ComponentRef<typeof View>>(null);
  const isKept = useHeldInSight(isLoading, room, { isCovered: useIsJustOpened() });
  return (
    <View ref={room} collapsable={false} style={isKept && styles.room}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: vp(16), paddingBottom: vp(16) },
  // Two lines and "Show more".
  room: { minHeight: TWO_LINES.collapsedHeight + Typography.button1.lineHeight + vp(32) },
  text: { paddingBottom: DESCENDER_ROOM },
  alcohol: { ...Typography.body3, fontFamily: FontFamilies.INTER_BOLD, marginVertical: vp(20) },
});
