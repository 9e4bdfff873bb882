import { useEffect } from 'react';
import { fetchKustomerToken } from '@/api/services/user';
import { getState, useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectUserId } from '@/state/user/userSelectors';
import { loginWithChatService } from '../chatService';

const FAILURE = '[chatService] error: useGetKustomerTokenLazyQuery errorMessage:';

/** Whom a chat token is for: each country has its own chat, so the hub counts too. */
function selectChatUser(state: RootState): string | undefined {
  const userId = selectUserId(state);
  const hubId = selectHubId(state);
  return selectIsLoggedIn(state) && userId && hubId ? `${userId} ${hubId}` : undefined;
}

async function logIn(chatUser: string): Promise<void> {
  try {
    const token = await fetchKustomerToken();
    // A token that arrives after a sign-out would open this customer's chat to the next one.
    if (selectChatUser(getState()) !== chatUser) return;
    if (token) await loginWithChatService(token);
    else LOG.warn(`${FAILURE}\n          No KustomerChat token provided`);
  } catch (error) {
    LOG.warn(FAILURE, error);
  }
}

/** Logs the signed-in customer in to the support chat, again for each new customer or hub. */
export function useChatServiceInitialization(): void {
  const chatUser = useAppSelector(selectChatUser);
  useEffect(() => {
    if (chatUser) void logIn(chatUser);
  }, [chatUser]);
}
