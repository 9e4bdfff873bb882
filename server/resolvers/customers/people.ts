import { GraphQLError } from 'graphql';
import { parseBirthdate } from '../../rules/identity.ts';
import type { Resolvers } from '../../schema/types.generated.ts';
import { countries } from '../../seeds/countries.ts';
import { nowOf } from '../../world/clock.ts';
import { hasOrdered } from '../../world/ownOrders.ts';
import {
  type Person,
  type Profile,
  contactNumberOf,
  profileIdOf,
  signedInPerson,
} from '../../world/people.ts';
import type { World } from '../../world/world.ts';

export function toUser(person: Person) {
  const { id, profile } = person;
  if (!profile) return null;
  const phoneNumber = contactNumberOf(person);
  const country = countries.find((known) => phoneNumber.startsWith(`+${known.dialCode}`));
  const dialCode = country?.dialCode ?? '';
  return {
    user_id: id,
    email: profile.email,
    country: profile.country,
    name: `${profile.firstName} ${profile.lastName}`,
    first_name: profile.firstName,
    last_name: profile.lastName,
    phone_number: phoneNumber,
    phone_number_country_code: dialCode,
    local_phone_number: phoneNumber.slice(1 + dialCode.length),
    phone_verified: !person.isUnverified,
    newsLetterIsChecked: profile.wantsNewsletter,
    loginType: 'phone',
    account_status: person.accountStatus ?? 'ACTIVE',
    birthdate: profile.birthdate,
  };
}

export function checkBirthdate(world: World, text: string): void {
  const date = parseBirthdate(text);
  if (!date || date.getTime() > nowOf(world)) {
    throw new GraphQLError(`"${text}" is no date of birth: write a past date such as 14/03/1991`);
  }
}

/** Updates the fields that are not blank; throws for a customer without a profile. */
function updateProfile(
  world: World,
  person: Person,
  changes: Partial<Record<keyof Profile, string | null>>,
) {
  if (!person.profile) throw new GraphQLError('Complete the profile first');
  if (changes.birthdate) checkBirthdate(world, changes.birthdate);
  for (const [field, value] of Object.entries(changes)) {
    if (value?.trim()) Object.assign(person.profile, { [field]: value.trim() });
  }
  return toUser(person);
}

export const peopleResolvers: Resolvers = {
  Query: {
    checkUserV2: (_parent, _args, context) => {
      const user = toUser(signedInPerson(context));
      return { user, profileStatus: user ? 'PROFILE_COMPLETED' : 'PROFILE_NOT_COMPLETED' };
    },
    getUserProfile: (_parent, { id }, context) => {
      const person = signedInPerson(context);
      if (profileIdOf(person) !== id) {
        throw new GraphQLError(`Failed loading UserProfile by _id ${id}`);
      }
      return {
        segments: [
          hasOrdered(context.world, person.id)
            ? { id: 'returning-user', name: 'Returning customers' }
            : { id: 'new-user', name: 'New customers' },
        ],
      };
    },
  },
  Mutation: {
    updateUser: (_parent, { payload }, context) =>
      updateProfile(context.world, signedInPerson(context), {
        firstName: payload?.first_name,
        lastName: payload?.last_name,
        birthdate: payload?.birthdate,
      }),
    updateUserBirthdate: (_parent, { birthdate }, context) =>
      updateProfile(context.world, signedInPerson(context), { birthdate }),
  },
};
