import { useAppSelector } from './access';
import { selectIsAddressUpdated } from './hubSelectors';
import { selectIsHubUpdated } from './sessionSelectors';
import { usePrevious } from './usePrevious';

const HUB_CHANGE_LASTS = 7000;

/** True in every render of the seven seconds after another hub took over, also on mount. */
export function useDidHubChange(): boolean {
  const changes = useAppSelector(selectIsHubUpdated);
  const previous = usePrevious(changes, HUB_CHANGE_LASTS);
  return changes > 0 && previous !== changes;
}

/** True in the one render that follows a change of the delivery address, never on mount. */
export function useDidAddressChange(): boolean {
  const changes = useAppSelector(selectIsAddressUpdated);
  const previous = usePrevious(changes);
  return previous !== undefined && previous !== changes;
}
