import { GraphQLError } from 'graphql';
import type { Resolvers } from '../../http/graphql.ts';
import { type Survey, surveys } from '../../seeds/surveys.ts';
import { type Person, findSignedInPerson, signedInPerson } from '../../world/people.ts';

interface Answer {
  id: string;
  question: string;
}

const choicesOf = (person: Person, survey: Survey) => person.surveyChoices?.[survey.id] ?? [];

function progressOf(person: Person, survey: Survey) {
  const chosen = choicesOf(person, survey);
  const answers = survey.questions.slice(0, chosen.length).map((question, index) => ({
    question,
    answer: question.answers.find(({ id }) => id === chosen[index]),
  }));
  return { survey, answers, progress: Math.round((100 * chosen.length) / survey.questions.length) };
}

function recordAnswer(person: Person, survey: Survey, answer: Answer): void {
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
    getCurrentUserSurvey: (_parent, { filter }: { filter: { hub?: string } }, context) => {
      const person = findSignedInPerson(context);
      const survey = surveys.find(({ hubIds }) => hubIds.includes(filter.hub ?? ''));
      return person && survey ? progressOf(person, survey) : { answers: [], progress: 0 };
    },
  },
  Mutation: {
    updateSurveyProgress: (
      _parent,
      { input }: { input: { id: string; answers: Answer[] } },
      context,
    ) => {
      const person = signedInPerson(context);
      const survey = surveys.find(({ id }) => id === input.id);
      if (!survey) throw new GraphQLError(`There is no survey "${input.id}"`);
      for (const answer of input.answers) recordAnswer(person, survey, answer);
      return progressOf(person, survey);
    },
  },
};
