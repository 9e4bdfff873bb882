import { usePanGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { IS_IOS, WINDOW_HEIGHT } from '@/platform/constants';

/** The drag distance at which the sheet has shrunk to its `minScale`. */
export const SNAP_POINT = Math.floor(WINDOW_HEIGHT / (IS_IOS ? 6 : 2));
/** The drag distance at which `onClose` is called, while the finger is still down. */
export const CLOSE_SNAP_POINT = Math.floor(WINDOW_HEIGHT / 6);
export const MIN_SHEET_SCALE = 0.9;

const SPRING_BACK = { damping: 19, stiffness: 190, mass: 1 };
const DRAG_SLOP = 10;

interface SheetDragOptions {
  onClose: () => void;
  isBodyDragEnabled: boolean;
  minScale: number;
}

/** Drag-to-close on a sheet's header and body. The body's list must write `contentOffset`. */
export function useSheetDrag({ onClose, isBodyDragEnabled, minScale }: SheetDragOptions) {
  const sheetOffset = useSharedValue(0);
  /** The list's scroll offset, negated. */
  const contentOffset = useSharedValue(0);
  const contentOffsetAtStart = useSharedValue(0);
  const isHeaderDragged = useSharedValue(false);
  const isCloseArmed = useSharedValue(false);

  const moveTo = (offset: number) => {
    'worklet';
    sheetOffset.set(clamp(offset, 0, SNAP_POINT));
    if (!isCloseArmed.get() || offset < CLOSE_SNAP_POINT) return;
    isCloseArmed.set(false);
    scheduleOnRN(onClose);
  };
  // Also after `onClose`: its owner may keep the sheet open.
  const release = () => {
    'worklet';
    isCloseArmed.set(false);
    sheetOffset.set(withSpring(0, SPRING_BACK));
  };

  const headerDrag = usePanGesture({
    activeOffsetY: DRAG_SLOP,
    onActivate: () => {
      'worklet';
      isHeaderDragged.set(true);
      isCloseArmed.set(true);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      moveTo(translationY);
    },
    onDeactivate: () => {
      'worklet';
      isHeaderDragged.set(false);
      release();
    },
  });

  const bodyDrag = usePanGesture({
    enabled: isBodyDragEnabled,
    simultaneousWith: headerDrag,
    activeOffsetY: [-DRAG_SLOP, DRAG_SLOP],
    // Lanes and carousels in the sheet keep their swipes.
    failOffsetX: [-2 * DRAG_SLOP, 2 * DRAG_SLOP],
    onActivate: () => {
      'worklet';
      contentOffsetAtStart.set(Math.min(0, contentOffset.get()));
      isCloseArmed.set(true);
    },
    // The finger first scrolls the list back to its top, and only then moves the sheet.
    onUpdate: ({ translationY }) => {
      'worklet';
      if (!isHeaderDragged.get()) moveTo(translationY + contentOffsetAtStart.get());
    },
    onDeactivate: () => {
      'worklet';
      release();
    },
  });

  const scaleAt = (offset: number) => {
    'worklet';
    return 1 - (1 - minScale) * clamp(offset / SNAP_POINT, 0, 1);
  };
  const sheetStyle = useAnimatedStyle(() => {
    const offset = Math.max(0, sheetOffset.get());
    return { transform: [{ scale: scaleAt(offset) }, { translateY: offset / 3 }] };
  }, [sheetOffset, scaleAt]);
  const scaleStyle = useAnimatedStyle(
    () => ({ transform: [{ scale: scaleAt(sheetOffset.get()) }] }),
    [sheetOffset, scaleAt],
  );

  return { headerDrag, bodyDrag, contentOffset, sheetStyle, scaleStyle };
}
