import { useEffect } from 'react';
import { useGetKustomerTokenLazyQuery } from '@/api/operations.generated';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { useUserInfo } from '@/state/user/userSelectors';
import { loginWithChatService } from '../chatService';

const FAILURE = '[chatService] error: useGetKustomerTokenLazyQuery errorMessage:';

/** Logs the signed-in customer in to the support chat, again for each new customer or hub. */
export function useChatServiceInitialization(): void {
  const { isLoggedIn, user } = useUserInfo();
  const userId = user.id;
  const hubId = useAppSelector(selectHubId);
  const [getToken] = useGetKustomerTokenLazyQuery({ fetchPolicy: 'no-cache' });

  useEffect(() => {
    if (!isLoggedIn || !userId || !hubId) return;
    // A token that arrives after a sign-out would open this customer's chat to the next one.
    let isCurrent = true;
    getToken().then(
      ({ data }) => {
        if (!isCurrent) return;
        const token = data?.getKustomerToken?.token;
        if (token) void loginWithChatService(token);
        else LOG.warn(`${FAILURE}\n          No KustomerChat token provided`);
      },
      (error: unknown) => {
        if (isCurrent) LOG.warn(FAILURE, error);
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [isLoggedIn, userId, hubId, getToken]);
}
