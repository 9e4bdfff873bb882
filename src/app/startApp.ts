import type { ApolloClient } from '@apollo/client';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { initAppStateAction } from '@/session/initAppState';
import type { AppThunk } from '@/state/access';
import { waitForInteractions } from '@/ui';
import { loadFonts } from '@/ui/theme';

/** Brings back the last run; the client comes when the first screen may be drawn. */
export const startApp = (): AppThunk<Promise<ApolloClient>> => async (dispatch) => {
  const fonts = loadFonts();
  const client = await createGraphqlClient();
  await dispatch(initAppStateAction());
  await fonts;
  await waitForInteractions();
  return client;
};
