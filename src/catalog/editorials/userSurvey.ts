export const COMPLETE_PERCENT = 100;

export interface SurveyChoice {
  id: string;
  value: string;
}

interface Question {
  id: string;
  name: string;
  answers: SurveyChoice[];
}

/** A few questions about the customer, asked one at a time. */
export interface UserSurvey {
  id: string;
  name?: string | null;
  questions: Question[];
  userSegments?: { name: string | null }[] | null;
}

export interface CurrentUserSurvey {
  survey?: UserSurvey;
  answers?: { answer: SurveyChoice; question: Question }[];
  /** Percent. */
  progress: number;
  selectedQuestionIndex: number;
  /** The last answer could not be sent. */
  hasError: boolean;
}
