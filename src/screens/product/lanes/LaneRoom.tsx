import { type ComponentRef, type ReactNode, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useHeldInSight } from '@/navigation/useHeldInSight';

interface LaneRoomProps {
  /** Whether the lane is loading or has products. */
  isNeeded: boolean;
  isCovered?: () => boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The room of a lane that may prove empty. It opens and closes only while nobody sees it. */
export function LaneRoom({ isNeeded, isCovered, style, children }: LaneRoomProps) {
  const room = useRef<ComponentRef<typeof View>>(null);
  const isOpen = useHeldInSight(isNeeded, room, { isCovered });
  return (
    <View ref={room} collapsable={false} style={isOpen && style}>
      {isOpen && children}
    </View>
  );
}
