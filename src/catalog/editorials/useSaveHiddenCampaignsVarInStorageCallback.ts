/*
 * Gives a component a callback that stores the hidden campaigns of the render that created it;
 * callers cannot await the write.
 */
import { useAppSelector } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectHiddenCampaigns } from './editorialsSelectors';

/** Returns a callback that persists the hidden campaigns. */
export function useSaveHiddenCampaignsVarInStorageCallback(): () => void {
  const hiddenCampaigns = useAppSelector(selectHiddenCampaigns);
  return () => void AppStorage.setHiddenCampaignsVarToStorage(hiddenCampaigns);
}
