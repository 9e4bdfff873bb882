import { GraphQLError } from 'graphql';
import type { Resolvers, SurveyAnswerInput } from '../../schema/types.generated.ts';
import { type Survey, surveys } from '../../seeds/surveys.ts';
import { type Person, findSignedInPerson, signedInPerson } from '../../world/people.ts';

const choicesOf = (person: Person, survey: Survey) => person.surveyChoices?.[survey.id] ?? [];

function progressOf(person: Person, survey: Survey) {
  const chosen = choicesOf(person, survey);
  const answers = survey.questions.flatMap((question, index) => {
    const answer = question.answers.find(({ id }) => id === chosen[index]);
    return answer ? [{ question, answer }] : [];
  });
  return { survey, answers, progress: Math.round((100 * chosen.length) / survey.questions.length) };
}

function recordAnswer(person: Person, survey: Survey, answer: SurveyAnswerInput): void {
  const chosen = choicesOf(person, survey);
  const index = survey.questions.findIndex(({ id }) => id === answer.question);
  if (!survey.questions[index]?.answers.some(({ id }) => id === answer.id)) {
    throw new GraphQLError(`"${answer.id}" is no answer to "${answer.question}"`);
  }
  if (index > chosen.length) throw new GraphQLError('Answer the earlier questions first');
  person.surveyChoices = {
    ...person.surveyChoices,
    [survey.id]: [...chosen.slice(0, index), answer.id],
  };
}

export const surveyResolvers: Resolvers = {
  Query: {
    getCurrentUserSurvey: (_parent, { filter }, context) => {
      const person = findSignedInPerson(context);
      const survey = surveys.find(({ hubIds }) => hubIds.includes(filter.hub ?? ''));
      return person && survey ? progressOf(person, survey) : { answers: [], progress: 0 };
    },
  },
  Mutation: {
    updateSurveyProgress: (_parent, { input }, context) => {
      const person = signedInPerson(context);
      const survey = surveys.find(({ id }) => id === input.id);
      if (!survey) throw new GraphQLError(`There is no survey "${input.id}"`);
      for (const answer of input.answers) recordAnswer(person, survey, answer);
      return progressOf(person, survey);
    },
  },
};
