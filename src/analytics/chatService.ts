import { recordCall } from '@/platform/browser/recorder';

const chatLanguages: Record<string, string> = { en: 'en_us', es: 'es', pt: 'br' };

/** Maps an app language code to the chat service's language name. */
export function getChatServiceLanguage(languageCode = 'pt'): string | undefined {
  return chatLanguages[languageCode];
}

export async function configureChatService(options: { language?: string } = {}): Promise<void> {
  recordCall('chat', 'configure', options);
}

export async function clearChatServiceUser(): Promise<void> {
  recordCall('chat', 'logOut');
}
