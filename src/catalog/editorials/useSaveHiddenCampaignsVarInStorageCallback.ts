import { useCallback } from 'react';
import { useAppSelector } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';
import { selectHiddenCampaigns } from './editorialsSelectors';

/** Gives what keeps the hidden campaigns for the next start. */
export function useSaveHiddenCampaignsVarInStorageCallback(): () => void {
  const hiddenCampaigns = useAppSelector(selectHiddenCampaigns);
  return useCallback(() => {
    void AppStorage.setHiddenCampaignsVarToStorage(hiddenCampaigns);
  }, [hiddenCampaigns]);
}
