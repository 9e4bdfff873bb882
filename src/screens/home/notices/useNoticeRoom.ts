import { type ComponentRef, useRef, useState } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import { useWhenOutOfSight } from '@/navigation/useWhenOutOfSight';

/**
 * The room of a notice that `isDue`, for a `View` of the page. It opens and closes only while nobody
 * looks, since it would push along what is below: until then, a new notice has to float.
 */
export function useNoticeRoom(isDue: boolean, isCovered?: () => boolean) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [height, setHeight] = useState(0);
  const [hasRoom, setHasRoom] = useState(isDue);
  useWhenOutOfSight(ref, hasRoom !== isDue, () => setHasRoom(isDue), isCovered);
  return {
    hasRoom,
    /** For a notice that the customer has closed. */
    closeRoom: () => setHasRoom(false),
    room: {
      ref,
      collapsable: false,
      // What is no longer due leaves its room until nobody looks.
      style: hasRoom && !isDue && { height },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    },
  };
}
