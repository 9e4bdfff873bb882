import { setPreviousRoute } from '@/platform/navigation/navigationRef';

interface ScreenProps {
  route?: { name: string; params?: object };
  navigation?: { isFocused: () => boolean };
}

interface ScreenEvent {
  target?: string;
}

/** Records a screen as the previous route when the customer leaves it. */
export function screenListeners({ route, navigation }: ScreenProps = {}) {
  const record = ({ target = '' }: ScreenEvent, isClosed = false) =>
    setPreviousRoute(route?.name ?? target.split('-')[0] ?? '', route?.params, isClosed);
  return {
    blur: (event: ScreenEvent) => record(event),
    // A removed screen gets no `blur` event.
    beforeRemove: (event: ScreenEvent) => {
      if (navigation?.isFocused()) record(event, true);
    },
  };
}
