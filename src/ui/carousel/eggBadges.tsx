/*
 * Offers two badges for carousel items. One follows the item's position continuously and leaves
 * the shrinking to `AnimatedContainer`; the other listens for snap events and is either there or
 * not. Both sit in the same corner and let touches through.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BADGE_MEDIUM_SIZE, Badge, type BadgeProps } from '../badges/Badge';
import { AnimatedContainer, type AnimatedContainerProps } from './AnimatedContainer';

const SIZE = { width: BADGE_MEDIUM_SIZE, height: BADGE_MEDIUM_SIZE };
/**
 * Lies 0.3 of the badge's width beyond its right edge, level with its top, so the badge shrinks
 * towards a point outside itself. This needs `SIZE`: without a size the anchor has no effect.
 */
const ANCHOR_POINT = { x: 1.3, y: 0 };
const HIDE_DELAY_MS = 50;

type AnimatedBadgeContainerProps = Omit<BadgeProps, 'style'> &
  Pick<AnimatedContainerProps, 'animationValue'>;

/** The badge of a carousel item, shrinking as the item moves away. */
export function AnimatedBadgeContainer({ animationValue, ...badge }: AnimatedBadgeContainerProps) {
  return (
    <AnimatedContainer
      animationValue={animationValue}
      anchorPoint={ANCHOR_POINT}
      size={SIZE}
      style={styles.corner}
    >
      <Badge {...badge} style={styles.corner} />
    </AnimatedContainer>
  );
}

export interface CarouselEventEmitter {
  addListener: (event: 'onSnapToItem', listener: (index: number) => void) => { remove: () => void };
}

interface WemuBadgeContainerProps extends Pick<BadgeProps, 'light' | 'text' | 'subtext'> {
  itemIndex?: number;
  carouselEventEmitter?: CarouselEventEmitter;
  /** Shows the badge whichever item is snapped. */
  isActive?: boolean;
}

/** The badge of a carousel item, shown only while that item is the snapped one. */
export function WemuBadgeContainer({
  itemIndex = 0,
  carouselEventEmitter,
  isActive = false,
  ...badge
}: WemuBadgeContainerProps) {
  // Item 0 counts as snapped until the first event says otherwise.
  const [isSnapped, setIsSnapped] = useState(isActive || itemIndex === 0);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let frame = 0;
    // A new snap can arrive while the timer runs or while its frame is waiting, so both are
    // cancelled. Without this, a late hide could undo a newer show.
    const cancelPendingChange = () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
    const subscription = carouselEventEmitter?.addListener('onSnapToItem', (index) => {
      cancelPendingChange();
      const isOwnItem = index === itemIndex;
      const applyInNextFrame = () => {
        frame = requestAnimationFrame(() => setIsSnapped(isOwnItem));
      };
      // Showing skips the delay. With `itemIndex` 1, a snap to 2 and then to 1 within 50 ms never
      // hides the badge.
      timer = setTimeout(applyInNextFrame, isOwnItem ? 0 : HIDE_DELAY_MS);
    });
    // Also drops a pending change, so that nothing sets state after unmounting or for an old
    // `itemIndex`.
    return () => {
      subscription?.remove();
      cancelPendingChange();
    };
  }, [carouselEventEmitter, itemIndex]);

  return isSnapped || isActive ? <Badge {...badge} style={styles.corner} /> : null;
}

const styles = StyleSheet.create({
  corner: { ...SIZE, position: 'absolute', right: 0, bottom: 0, zIndex: 2, pointerEvents: 'none' },
});
