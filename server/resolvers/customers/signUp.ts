import { GraphQLError } from 'graphql';
import type { Resolvers } from '../../schema/types.generated.ts';
import { isVerifiedElsewhere, personSigningUp, signedInPerson } from '../../world/people.ts';
import { checkCode, sendCode } from '../../world/textCodes.ts';
import { checkBirthdate, toUser } from './people.ts';

/** The app recognises this error by its exact text. */
const MISSING_EMAIL = 'SequelizeValidationError: notNull Violation: User.email cannot be null';

const FAILURES = {
  invalidNumber: { errorCode: '60200', message: 'The phone number is invalid' },
  tooManySends: { errorCode: '60203', message: 'Too many codes were sent' },
  expired: { errorCode: '20404', message: 'The code has expired' },
  wrongCode: { errorCode: '20404', message: 'The code is wrong' },
  tooManyTries: { errorCode: '60202', message: 'Too many wrong codes' },
  inUse: {
    errorCode: 'phone_number_already_in_use',
    message: 'Another account has verified the number',
  },
};

const failed = (failure: keyof typeof FAILURES) => ({ error: true, ...FAILURES[failure] });

export const signUpResolvers: Resolvers = {
  Query: {
    getPhoneNumberStatus: (_parent, _args, context) => {
      const person = signedInPerson(context);
      return {
        isPhoneNumberAvailable: !isVerifiedElsewhere(context.world, person, person.phoneNumber),
      };
    },
  },
  Mutation: {
    insertUser: (_parent, { input }, context) => {
      const { world } = context;
      const person = personSigningUp(context);
      // The app repeats the request after a lost response.
      if (person.profile) return toUser(person);
      const details = input?.user_metadata ?? {};
      const email = details.email?.trim();
      if (!email) throw new GraphQLError(MISSING_EMAIL);
      if (details.birthdate) checkBirthdate(world, details.birthdate);

      const givenNumber = details.phone_number ?? '';
      const contactNumber = givenNumber.length > 1 ? givenNumber : person.phoneNumber;
      person.profile = {
        firstName: input?.first_name?.trim() ?? '',
        lastName: input?.last_name?.trim() ?? '',
        email,
        country: details.country ?? '',
        birthdate: details.birthdate ?? '',
        wantsNewsletter: details.newsLetterIsChecked ?? false,
      };
      person.contactNumber = contactNumber;
      // Signing in has proved that number, and no other.
      person.isUnverified =
        contactNumber !== person.phoneNumber || isVerifiedElsewhere(world, person, contactNumber);
      return toUser(person);
    },
    startPhoneNumberVerification: (_parent, { phoneNumber }, context) => {
      const { world } = context;
      signedInPerson(context);
      const sent = sendCode(world, world.verificationCodes, phoneNumber);
      return typeof sent === 'string' ? failed(sent) : { error: false, message: 'Code sent' };
    },
    completePhoneNumberVerification: (_parent, { phoneNumber, code }, context) => {
      const { world } = context;
      const person = signedInPerson(context);
      const failure = checkCode(world, world.verificationCodes, phoneNumber, code);
      if (failure) return failed(failure);
      // Only after the code, so that nobody can find out who owns a number that is not theirs.
      if (isVerifiedElsewhere(world, person, phoneNumber)) return failed('inUse');
      person.contactNumber = phoneNumber;
      person.isUnverified = false;
      return { error: false, message: 'Number verified' };
    },
  },
};
