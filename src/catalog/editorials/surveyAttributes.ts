/*
 * Builds the survey's analytics attributes from the store's current state, with empty defaults
 * where a name or answer is missing.
 */
import type { SurveyAnswer } from '@/analytics/analyticsOperations';
import { getState } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectCurrentUserSurvey } from './editorialsSelectors';

/** The analytics attributes of the survey in progress, and of an answer when one is given. */
export function getProgressiveProfilingAttributes(answered?: SurveyAnswer) {
  const { survey, selectedQuestionIndex } = selectCurrentUserSurvey(getState());
  // A missing survey is only logged; the attributes are still returned.
  if (!survey?.id) LOG.warn('Could not create survey analytics attributes');
  // A given answer brings its own question, which takes precedence over the selected index.
  const question = answered ? answered.question : survey?.questions[selectedQuestionIndex];
  return {
    'Tree ID': survey?.id,
    'Tree Name': survey?.name ?? '',
    Question: question?.name ?? '',
    'User Segment Targeted': survey?.userSegments?.map(({ name }) => name ?? '') ?? [],
    ...(answered && { 'Answer Selected': answered.answer?.value ?? '' }),
  };
}
