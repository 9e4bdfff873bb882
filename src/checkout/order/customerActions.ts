import { mutateUpdateUser, mutateUpdateUserBirthdate } from '@/api/services/user';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import type { Tracked } from '../state/checkoutRecords';

type UserChanges = Partial<Record<'birthDate' | 'firstName' | 'lastName', string>>;

export const updateUser = createCustomerThunk(
  'checkout/updateUser',
  async ({ birthDate, firstName, lastName }: Tracked<UserChanges>) => {
    const { data } = await mutateUpdateUser(birthDate, firstName, lastName);
    const user = data?.updateUser;
    if (!user?.birthdate || !user.first_name || !user.last_name) {
      throw new Error('User update failed with error: ');
    }
    return user;
  },
);

export const updateBirthDate = createCustomerThunk(
  'checkout/updateBirthDate',
  async ({ birthDate }: Tracked<{ birthDate: string }>) => {
    const { data } = await mutateUpdateUserBirthdate(birthDate);
    const user = data?.updateUserBirthdate;
    if (!user?.birthdate) throw new Error('Birthdate update failed with error: ');
    return user;
  },
);
