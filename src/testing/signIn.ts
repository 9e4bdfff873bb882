import { createGraphqlClient } from '@/api/client/graphqlClient';
import { restoreUser } from '@/session/initAppState';
import { abandonSignIn } from '@/state/user/authToken';
import { openSession } from '../../server/testing/customers.ts';
import type { World } from '../../server/world/world.ts';
import type { AppStore } from './createStore';

/** Signs a seeded customer in on the phone and, given a store, loads their profile into it. */
export async function signIn(world: World, store?: AppStore, firstName = 'Ana') {
  const { person, token } = openSession(world, firstName);
  // In turn, or a sign-out still under way would remove the token.
  await abandonSignIn();
  localStorage.setItem('signIn.token', token);
  await createGraphqlClient();
  await store?.dispatch(restoreUser());
  return person;
}
