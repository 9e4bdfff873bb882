import { setPreviousRoute } from '@/platform/navigation/navigationRef';

interface ScreenProps {
  route?: { name: string; params?: object };
  navigation?: { isFocused: () => boolean };
}

interface ScreenEvent {
  target?: string;
}

/** Listeners of the screens that are remembered as the previous one when the customer leaves. */
export function screenListeners({ route, navigation }: ScreenProps = {}) {
  const record = ({ target = '' }: ScreenEvent, isClosed = false) =>
    setPreviousRoute(route?.name ?? target.split('-')[0] ?? '', route?.params, isClosed);
  return {
    blur: (event: ScreenEvent) => record(event),
    // A closed screen is gone before it could lose the focus.
    beforeRemove: (event: ScreenEvent) => {
      if (navigation?.isFocused()) record(event, true);
    },
  };
}
