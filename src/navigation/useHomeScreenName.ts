import type { HomeRouteName } from './routes';
import useIsNewUserScheduleView from './useIsNewUserScheduleView';

export function useHomeScreenName(): HomeRouteName {
  return useIsNewUserScheduleView() ? 'New User Home Screen' : 'HomeScreen';
}
