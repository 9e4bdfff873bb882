import { useState } from 'react';
import {
  selectEditorialGroupsData,
  selectEditorialGroupsDataLoading,
} from '@/catalog/editorials/editorialsSelectors';
import { useAppSelector } from '@/state/access';

/** Whether home shows what newcomers see; while it loads anew, the last answer holds. */
export default function useIsNewUserScheduleView(): boolean {
  const isLoading = useAppSelector(selectEditorialGroupsDataLoading);
  const stored = useAppSelector((state) => selectEditorialGroupsData(state).isNewUserScheduleView);
  const [settled, setSettled] = useState(stored);
  if (isLoading || stored === settled) return settled;
  setSettled(stored);
  return stored;
}
