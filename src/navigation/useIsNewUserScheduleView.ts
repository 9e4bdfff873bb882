import { useState } from 'react';
import {
  selectEditorialGroupsData,
  selectEditorialGroupsDataLoading,
} from '@/catalog/editorials/editorialsSelectors';
import { useAppSelector } from '@/state/access';

/** Whether home shows the new-user schedule; keeps its last value while home reloads. */
export default function useIsNewUserScheduleView(): boolean {
  const isLoading = useAppSelector(selectEditorialGroupsDataLoading);
  const stored = useAppSelector((state) => selectEditorialGroupsData(state).isNewUserScheduleView);
  const [settled, setSettled] = useState(stored);
  if (isLoading || stored === settled) return settled;
  setSettled(stored);
  return stored;
}
