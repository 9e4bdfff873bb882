import { buildSettings } from '@/platform/buildSettings';
import { push } from '@/platform/push/push';
import type { PushNotification } from '@/platform/push/pushTypes';
import { supportChat } from '@/platform/services/supportChat';
import type { ChatDisplayMode, ChatOptions } from '@/platform/services/supportChatTypes';
import { dispatch } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { setUnreadConversationCount } from '@/state/session/sessionSlice';

const chatLanguages: Record<string, string> = { en: 'en_us', es: 'es', pt: 'br' };

const warn = (operation: string, error: unknown) =>
  LOG.warn(`[chatService] error: ${operation} errorMessage: `, error);

/** A failure of the chat is logged and gives undefined; it never reaches the caller. */
async function attempt<Result>(operation: string, run: () => Result | Promise<Result>) {
  try {
    return await run();
  } catch (error) {
    warn(operation, error);
    return undefined;
  }
}

const attemptIfInitialized = async <Result>(
  operation: string,
  run: () => Result | Promise<Result>,
) => (getIsChatServiceInitialized() ? attempt(operation, run) : undefined);

/** Maps an app language code to the chat service's language name. */
export function getChatServiceLanguage(languageCode = 'pt'): string | undefined {
  return chatLanguages[languageCode];
}

/** A failed configuration counts as initialized too. */
export function getIsChatServiceInitialized(): boolean {
  try {
    return supportChat.getStatus() !== 'uninitialized';
  } catch (error) {
    warn('getIsChatServiceInitialized', error);
    return false;
  }
}

/** Only the first call's options reach the SDK. */
export async function configureChatService(options?: ChatOptions): Promise<void> {
  await attempt('configureChatService', async () => {
    if (supportChat.getStatus() === 'uninitialized') {
      const { KUSTOMER_API_KEY: apiKey, KUSTOMER_BRAND_ID: brandId } = buildSettings;
      await supportChat.configure(apiKey, { brandId, disablePush: true, ...options });
      supportChat.addEventListener('onConversationCreated', () => void setPushToken());
    }
    void initiateUnreadConversationListener();
    const count = await getUnreadCount();
    if (count) dispatch(setUnreadConversationCount(count));
  });
}

export async function loginWithChatService(token?: string): Promise<void> {
  if (token) await attempt('loginWithChatService', () => supportChat.logIn(token));
}

export async function clearChatServiceUser(): Promise<void> {
  await attemptIfInitialized('clearChatServiceUser', async () => {
    await unsetPushToken();
    await supportChat.logOut();
  });
}

export async function displayChatService(mode: ChatDisplayMode = 'default'): Promise<void> {
  await attemptIfInitialized('displayChatService', () => supportChat.show(mode));
}

export async function isChatVisible(): Promise<boolean> {
  return (await attemptIfInitialized('isChatVisible', () => supportChat.isChatVisible())) ?? false;
}

export function isChatNotification({ payload }: PushNotification): boolean {
  const aps = payload?.aps as Record<string, unknown> | undefined;
  return (
    aps?.['thread-id'] === 'kustomer.app.chat' || payload?.name === 'kustomer.app.chat.message.send'
  );
}

export async function getUnreadCount(): Promise<number> {
  return (await attemptIfInitialized('getUnreadCount', () => supportChat.getUnreadCount())) ?? 0;
}

export async function initiateUnreadConversationListener(): Promise<void> {
  await attemptIfInitialized('initiateUnreadConversationListener', () =>
    supportChat.addEventListener('onUnreadTotalChange', ({ count }) => {
      dispatch(setUnreadConversationCount(count ?? 0));
    }),
  );
}

export async function setPushToken(): Promise<void> {
  await attempt('setPushToken', async () => {
    const token = await push.getDeviceToken();
    if (token) await supportChat.setPushToken(token);
  });
}

export function unsetPushToken(): Promise<unknown> {
  return attempt('unsetPushToken', () => supportChat.unsetPushToken());
}
