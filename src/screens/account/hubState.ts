import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectHubEta } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';

export const selectHubEtaState = (state: RootState) => selectHubEta(state)?.state;

export const trackStoreHoursViewed = (hubState?: string | null): void =>
  AnalyticsService.trackStoreHoursViewed({ 'Hub State': hubState || 'Closed' });
