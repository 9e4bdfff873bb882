import { type ReactElement, createContext, use } from 'react';
import { GestureDetector, type PanGesture, useNativeGesture } from 'react-native-gesture-handler';

/** The drag on the body of the surrounding sheet, on the phones that have one. */
export const SheetDragContext = createContext<PanGesture | undefined>(undefined);

/** Lets one finger both scroll the list that it wraps and drag the sheet around it. */
export function SheetScrollable({ children }: { children: ReactElement }) {
  const drag = use(SheetDragContext);
  return drag ? <ScrollWithDrag drag={drag}>{children}</ScrollWithDrag> : children;
}

function ScrollWithDrag({ drag, children }: { drag: PanGesture; children: ReactElement }) {
  const scroll = useNativeGesture({ simultaneousWith: drag, shouldCancelWhenOutside: false });
  return <GestureDetector gesture={scroll}>{children}</GestureDetector>;
}
