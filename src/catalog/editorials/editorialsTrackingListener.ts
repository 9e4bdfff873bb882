import { AnalyticsService } from '@/analytics/AnalyticsService';
import { createAppListener } from '@/state/access';
import { selectCurrentUserSurvey } from './editorialsSelectors';
import { updateCurrentUserSurvey } from './editorialsSlice';
import { forkWidgetPressEvent } from './forkWidgetPressEvent';
import { COMPLETE_PERCENT } from './userSurvey';

export const editorialsTrackingListener = createAppListener();

/** Tracks the press on a campaign, once its products are ranked. */
editorialsTrackingListener.startListening({
  actionCreator: forkWidgetPressEvent.fulfilled,
  effect: ({ meta }) => {
    const { campaignTrackerArgs, locationAttributes = [], skuList = [] } = meta.arg;
    AnalyticsService.trackCampaignClicked(campaignTrackerArgs ?? {}, locationAttributes, skuList);
  },
});

/** Tells analytics how the customer moves through a survey. */
editorialsTrackingListener.startListening({
  actionCreator: updateCurrentUserSurvey,
  effect: ({ payload: after }, { getOriginalState }) => {
    const before = selectCurrentUserSurvey(getOriginalState());
    if (before.survey?.id !== after.survey?.id) return;

    const step = after.selectedQuestionIndex - before.selectedQuestionIndex;
    const answer = after.answers?.at(-1);
    if (step === 1 && answer) AnalyticsService.trackProgressiveProfilingAnswered(answer);
    if (before.progress !== COMPLETE_PERCENT && after.progress === COMPLETE_PERCENT) {
      AnalyticsService.trackProgressiveProfilingTreeCompleted();
    }
    if (step !== 0 && after.progress < COMPLETE_PERCENT) {
      AnalyticsService.trackProgressiveProfilingViewed();
    }
  },
});
