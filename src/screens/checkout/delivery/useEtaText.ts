import { useAppSelector } from '@/state/access';
import { selectHubEta } from '@/state/hub/hubSelectors';

const DEFAULT_ETA_MINUTES = 15;

/** How long a delivery "in minutes" takes, such as "12 min". */
export const useEtaText = () =>
  `${useAppSelector((state) => selectHubEta(state)?.eta?.mins) || DEFAULT_ETA_MINUTES} min`;
