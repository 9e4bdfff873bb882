import { debounce } from 'es-toolkit/function';
import { useEffect, useMemo } from 'react';
import {
  type SurveyProgressFieldsFragment,
  useGetCurrentUserSurveyLazyQuery,
  useHubDataByCoordinatesFromHubConfigQuery,
  useUpdateSurveyProgressMutation,
} from '@/api/operations.generated';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import {
  setCurrentUserSurvey,
  updateCurrentUserSurvey,
} from '@/catalog/editorials/editorialsSlice';
import { COMPLETE_PERCENT, type CurrentUserSurvey } from '@/catalog/editorials/userSurvey';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';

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
  const { lat, lng } = useAppSelector(selectDeliveryAddressLatLng);
  const { data } = useHubDataByCoordinatesFromHubConfigQuery({
    variables: { lat, lng },
    skip: !lat || !lng,
  });
  const { id: hub, timeZone } = data?.hubByCoordinates ?? {};

  const [fetchSurvey, query] = useGetCurrentUserSurveyLazyQuery({
    variables: { filter: { hub, timeZone } },
    fetchPolicy: 'no-cache',
    onCompleted: ({ getCurrentUserSurvey: result }) => {
      const loaded = result?.survey?.status?.id === 'active' ? toRecord(result) : CLEARED;
      // A finished survey is not shown again, and its thank-you view is not cut short.
      if (loaded.progress < COMPLETE_PERCENT) dispatch(setCurrentUserSurvey(loaded));
    },
    onError: ({ message }) => LOG.warn(`getCurrentUserSurvey failed: ${message}`),
  });

  useEffect(() => {
    if (shouldFetch && hub && timeZone) void fetchSurvey();
  }, [shouldFetch, hub, timeZone, lat, lng, fetchSurvey]);
  useLoginStateChanged(() => void fetchSurvey());
  return query;
}

/** One debounce for each record, so that a tap on the next question never replaces a waiting answer. */
function useAnswerSender(record: CurrentUserSurvey) {
  const dispatch = useAppDispatch();
  const [sendAnswer] = useUpdateSurveyProgressMutation();

  return useMemo(
    () =>
      debounce((answerId: string, questionId: string) => {
        if (!record.survey) return;
        const input = { id: record.survey.id, answers: [{ id: answerId, question: questionId }] };
        sendAnswer({ variables: { input } }).then(
          ({ data }) => dispatch(updateCurrentUserSurvey(toRecord(data?.updateSurveyProgress))),
          ({ message }: Error) => {
            dispatch(updateCurrentUserSurvey({ ...record, hasError: true }));
            LOG.warn(`updateSurveyProgressMutation failed: ${message}`);
          },
        );
      }, ANSWER_DEBOUNCE_MS),
    [record, sendAnswer, dispatch],
  );
}
