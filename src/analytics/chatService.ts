import { recordCall } from '@/platform/browser/recorder';

const chatLanguages: Record<string, string> = { en: 'en_us', es: 'es', pt: 'br' };

/** The chat's name for a language of the app; it speaks no others. */
export function getChatServiceLanguage(languageCode = 'pt'): string | undefined {
  return chatLanguages[languageCode];
}

export async function configureChatService(options: { language?: string } = {}): Promise<void> {
  recordCall('chat', 'configure', options);
}

export async function clearChatServiceUser(): Promise<void> {
  recordCall('chat', 'logOut');
}
