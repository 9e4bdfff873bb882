export type ChatStatus =
  | 'uninitialized'
  | 'configured'
  | 'configurationError'
  | 'starting'
  | 'started'
  | 'stopped'
  | 'connected'
  | 'disconnected';

export type ChatDisplayMode = 'default' | 'activeChat';

export interface ChatOptions {
  brandId?: string;
  disablePush?: boolean;
  language?: string;
}

type ChatEvent = 'onConversationCreated' | 'onUnreadTotalChange';

/** What the app needs of the chat vendor's SDK. */
export interface SupportChat {
  getStatus: () => ChatStatus;
  configure: (apiKey: string, options: ChatOptions) => Promise<void>;
  addEventListener: (name: ChatEvent, listener: (event: { count?: number }) => void) => void;
  getUnreadCount: () => Promise<number>;
  setPushToken: (token: string) => unknown;
  unsetPushToken: () => unknown;
  logIn: (token: string) => Promise<unknown>;
  logOut: () => unknown;
  show: (mode: ChatDisplayMode) => unknown;
  isChatVisible: () => Promise<boolean>;
}
