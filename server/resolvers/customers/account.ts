import { toDecimalText } from '../../rules/money.ts';
import type { Resolvers } from '../../schema/types.generated.ts';
import { signedInPerson } from '../../world/people.ts';
import { referralCodeOf } from '../../world/referrals.ts';

export const accountResolvers: Resolvers = {
  Query: {
    getCustomerData: (_parent, _args, context) => {
      const person = signedInPerson(context);
      return {
        pointsBalance: { currentBalance: String(person.points) },
        deliveryTokenBalance: { currentBalance: String(person.deliveryTokens) },
        refundWalletBalance: { currentBalance: toDecimalText(person.refundWallet) },
        referralCodes: person.profile ? [referralCodeOf(person)] : [],
      };
    },
    getTaxDetails: (_parent, _args, context) => {
      const { taxDocument } = signedInPerson(context);
      return taxDocument && { id_type: taxDocument.type, identification_value: taxDocument.number };
    },
  },
  Mutation: {
    disableAccount: (_parent, _args, context) => {
      const person = signedInPerson(context);
      person.accountStatus = 'DISABLED';
      return { status: person.accountStatus };
    },
  },
};
