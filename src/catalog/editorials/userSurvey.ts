interface Choice {
  id: string;
  value: string;
}

interface Question {
  id: string;
  name: string;
  answers: Choice[];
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
  answers?: { answer: Choice; question: Question }[];
  /** Percent. */
  progress: number;
  selectedQuestionIndex: number;
  /** The last answer could not be sent. */
  hasError: boolean;
}
