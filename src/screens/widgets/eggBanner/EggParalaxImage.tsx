/*
 * Shows a picture that slides against its page and fades towards the sides, with a placeholder
 * behind it until it has loaded. Two things run side by side: the animated style follows the
 * page's offset on the UI thread, while React state follows the outcome of loading. The outcome
 * starts an effect that first reports the end of loading and a frame later settles the
 * placeholder.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type DerivedValue,
  interpolate,
  useAnimatedStyle,
} from 'react-native-reanimated';
import type { ImageSource } from '@/catalog/editorials/editorialRecords';
import { NimboImage } from '@/ui';
import { Styles } from '@/ui/theme';
import { EggPlaceholder } from './EggPlaceholder';

interface EggParalaxImageProps {
  source?: ImageSource;
  animationValue: DerivedValue<number>;
  parallaxFactor?: number;
  style?: { width?: number; height?: number };
  /** Also called when the image fails or is missing, so that nobody waits for it for ever. */
  onImageLoadEnd?: () => void;
}

/**
 * Fades to half at one page from the middle: an offset of 0.5 gives an opacity of 0.75, and beyond
 * 1 it stays at 0.5.
 */
function buildAnimatedStyle(offset: number) {
  'worklet';
  return { opacity: interpolate(offset, [-1, 0, 1], [0.5, 1, 0.5], 'clamp') };
}

/** A picture wider than its frame, which shifts and fades as its page leaves the middle. */
export function EggParalaxImage({
  source,
  animationValue,
  parallaxFactor = 0.2,
  style: { width = 0, height = 0 } = {},
  onImageLoadEnd,
}: EggParalaxImageProps) {
  // Without a source no load event can be expected, so the outcome is settled from the start.
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | undefined>(
    source ? undefined : 'failed',
  );
  const [hasPlaceholder, setHasPlaceholder] = useState(true);
  // Lets the effect call the latest callback without depending on it; a new callback must not
  // report the same load again.
  const reportLoadEnd = useEffectEvent(() => onImageLoadEnd?.());
  useEffect(() => {
    if (!outcome) return;
    // The report waits one frame and the placeholder another, so the picture is there before what
    // lies behind it goes. After a failure the placeholder stays.
    let frame = requestAnimationFrame(() => {
      reportLoadEnd();
      frame = requestAnimationFrame(() => setHasPlaceholder(outcome === 'failed'));
    });
    // `frame` holds whichever request is pending, so this one call stops either step on unmount.
    return () => cancelAnimationFrame(frame);
  }, [outcome]);

  // The part of the picture beyond each edge. A width of 200 and a factor of 0.2 give 40, a
  // picture 280 wide, and a shift of -60 at an offset of 0.5.
  const overhang = width * parallaxFactor;
  const parallax = useAnimatedStyle(() => {
    const offset = animationValue.get();
    const translateX = interpolate(offset, [-1, 1], [3 * overhang, -3 * overhang], 'clamp');
    return { ...buildAnimatedStyle(offset), transform: [{ translateX }] };
  }, [animationValue, overhang]);

  return (
    <View style={[styles.box, { width, height }]}>
      {hasPlaceholder && <EggPlaceholder width={width} height={height} style={styles.behind} />}
      <Animated.View style={[{ width: width + 2 * overhang, height }, parallax]}>
        <NimboImage
          source={source}
          contentFit="cover"
          onLoad={() => setOutcome('loaded')}
          onError={() => setOutcome('failed')}
          style={Styles.flex1}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without pointer events, so that a mouse swipes the carousel instead of dragging the image.
  box: { alignItems: 'center', pointerEvents: 'none' },
  behind: { position: 'absolute' },
});
