import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useMemo } from 'react';
import {
  type SurveyProgressFieldsFragment,
  useGetCurrentUserSurveyQuery,
} from '@/api/operations.generated';
import { mutateUpdateSurveyProgress } from '@/api/services/user';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import {
  setCurrentUserSurvey,
  updateCurrentUserSurvey,
} from '@/catalog/editorials/editorialsSlice';
import { COMPLETE_PERCENT, type CurrentUserSurvey } from '@/catalog/editorials/userSurvey';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubId, selectTimeZone } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { selectUserId } from '@/state/user/userSelectors';

const ANSWER_DEBOUNCE_MS = 500;
const CLEARED: CurrentUserSurvey = { progress: 0, selectedQuestionIndex: 0, hasError: false };

/** The server's count of answers decides which question comes next. */
const toRecord = (result?: SurveyProgressFieldsFragment | null): CurrentUserSurvey => ({
  survey: result?.survey ?? undefined,
  answers: result?.answers ?? undefined,
  progress: result?.progress ?? 0,
  selectedQuestionIndex: result?.answers?.length ?? 0,
  hasError: false,
});

/** The survey that all views share. With `shouldFetch` this caller also loads it. */
export function useCurrentUserSurvey(shouldFetch = false) {
  const dispatch = useAppDispatch();
  const record = useAppSelector(selectCurrentUserSurvey);
  const { survey, progress, selectedQuestionIndex, hasError } = record;
  const { loading, error } = useSurveyQuery(shouldFetch);
  const updateCurrentSurveyProgress = useAnswerSender(record);

  const decrementSelectedQuestionIndex = () => {
    const previous = Math.max(selectedQuestionIndex - 1, 0);
    dispatch(
      updateCurrentUserSurvey({
        survey,
        progress,
        selectedQuestionIndex: previous,
        hasError: false,
      }),
    );
  };

  return {
    currentUserSurvey: survey,
    selectedQuestionIndex,
    progress,
    hasError,
    isSurveyComplete: progress === COMPLETE_PERCENT,
    loading,
    error,
    updateCurrentSurveyProgress,
    decrementSelectedQuestionIndex,
    clearCurrentUserSurvey: () => void dispatch(setCurrentUserSurvey(CLEARED)),
  };
}

function useSurveyQuery(shouldFetch: boolean) {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hub = useAppSelector(selectHubId);
  const timeZone = useAppSelector(selectTimeZone);
  const { data, loading, error } = useGetCurrentUserSurveyQuery({
    variables: { filter: { hub, timeZone } },
    skip: !shouldFetch || !isLoggedIn || !hub || !timeZone,
    fetchPolicy: 'no-cache',
  });

  useEffect(() => {
    if (!data) return;
    const result = data.getCurrentUserSurvey;
    const loaded = result?.survey?.status?.id === 'active' ? toRecord(result) : CLEARED;
    // A finished survey is not shown again, and its thank-you view is not cut short.
    if (loaded.progress < COMPLETE_PERCENT) dispatch(setCurrentUserSurvey(loaded));
  }, [data, dispatch]);
  useEffect(() => {
    if (error) LOG.warn(`getCurrentUserSurvey failed: ${error.message}`);
  }, [error]);
  return { loading, error };
}

interface Answer {
  /** The record as it was when the customer answered. */
  record: CurrentUserSurvey;
  customerId?: string;
  answerId: string;
  questionId: string;
}

const sendAnswer = createCustomerThunk(
  'survey/sendAnswer',
  async ({ record, answerId, questionId }: Answer, { dispatch, getState }) => {
    const { survey } = record;
    if (!survey) return;
    const next = await mutateUpdateSurveyProgress(survey.id, answerId, questionId).then(
      toRecord,
      ({ message }: Error) => {
        LOG.warn(`updateSurveyProgressMutation failed: ${message}`);
        return { ...record, hasError: true };
      },
    );
    // The hub of another address may have another survey, or none.
    const isCurrent = selectCurrentUserSurvey(getState()).survey?.id === survey.id;
    if (isCurrent) dispatch(updateCurrentUserSurvey(next));
  },
  // Another customer may have signed in during the debounce.
  { condition: ({ customerId }, { getState }) => selectUserId(getState()) === customerId },
);

/** One debounce for each record, so that a tap on the next question never replaces a waiting answer. */
function useAnswerSender(record: CurrentUserSurvey) {
  const dispatch = useAppDispatch();
  const customerId = useAppSelector(selectUserId);
  return useMemo(
    () =>
      debounce(
        (answerId: string, questionId: string) =>
          void dispatch(sendAnswer({ record, customerId, answerId, questionId })),
        ANSWER_DEBOUNCE_MS,
      ),
    [record, customerId, dispatch],
  );
}
