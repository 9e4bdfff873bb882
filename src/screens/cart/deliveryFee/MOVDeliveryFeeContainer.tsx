/*
 * Draws a message line and, under it, the bars that fill as the subtotal grows. The tiers and the
 * subtotal come from useDeliveryFeeProgression, and the bars read the same hook themselves, so
 * only an index is handed down. A single reduced fee of 0 selects free-delivery mode, which
 * changes the message format, the text component and the bars together.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon, RichText } from '@/ui';
import { Colors, FontFamilies, Styles, Typography, vp } from '@/ui/theme';
import { FreeDeliveryFeeProgressBar, MOVProgressMarker } from './feeBars';
import { useDeliveryFeeProgression, useMovDeliveryFeeMessage } from './useDeliveryFeeProgression';

/** Shows how the delivery fee falls as the subtotal passes each minimum order value (MOV). */
export function MOVDeliveryFeeContainer({
  containerStyle,
}: {
  containerStyle?: StyleProp<ViewStyle>;
}) {
  const {
    isMovDeliveryEnabled,
    totalIntervalArray: fees,
    movDeliveryIntervals: thresholds,
    aboveMovDeliveryIntervals: reducedFees,
    subtotalAfterDiscounts,
    isLastTierReached,
  } = useDeliveryFeeProgression();
  // Reduced fees of [0] select this mode; [5, 0] does not, although its last tier is free too.
  const isFreeDeliveryMode = reducedFees.length === 1 && reducedFees[0] === 0;
  const message = useMovDeliveryFeeMessage(isFreeDeliveryMode);

  // A lone threshold of 0 or 1 is how a hub configures one fee for every order.
  const isFlatFee = thresholds.length === 1 && (thresholds[0] === 0 || thresholds[0] === 1);
  // This exit has to stay below the hooks, which React needs to run in the same order on every
  // render. A subtotal of 0 also ends here.
  if (!isMovDeliveryEnabled || !thresholds.length || isFlatFee || !subtotalAfterDiscounts) {
    return null;
  }
  // The message is an HTML fragment only in free-delivery mode, so the choice between RichText and
  // Text must follow the same flag that was given to the message hook. In the other mode each fee
  // gets a marker, and the index in the key keeps two tiers with an equal fee apart.
  return (
    <View style={[styles.block, containerStyle]}>
      <View style={styles.message}>
        {isLastTierReached && <Icon name="verified" size={12} />}
        {isFreeDeliveryMode ? (
          <RichText text={message} stylesheet={richTextStyles} style={Styles.flex1} />
        ) : (
          <Text style={[Typography.label2, Styles.flex1]}>{message}</Text>
        )}
      </View>
      <View style={styles.bars}>
        {isFreeDeliveryMode ? (
          <FreeDeliveryFeeProgressBar />
        ) : (
          fees.map((fee, index) => <MOVProgressMarker key={`${fee}_${index}`} index={index} />)
        )}
      </View>
    </View>
  );
}

/**
 * The keys are the tag names that occur in the free-delivery messages, including the paragraph
 * that may be wrapped around them.
 */
const richTextStyles = StyleSheet.create({
  p: Typography.label2,
  strong: { fontFamily: FontFamilies.INTER_BOLD },
  em: { color: Colors.accentPrimary600 },
});

const styles = StyleSheet.create({
  block: { gap: vp(8), marginBottom: vp(16) },
  message: { ...Styles.rowCenterItems, gap: vp(4) },
  bars: { ...Styles.row, gap: vp(8) },
});
