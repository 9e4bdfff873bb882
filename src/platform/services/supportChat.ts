import { onOutsideMessage } from '../browser/outsideWorld';
import { recordCall } from '../browser/recorder';
import { type ChatMessage, openChatPage } from '../browser/system/chatPage';
import { createEmitter } from './emitter';
import type { ChatStatus, SupportChat } from './supportChatTypes';

const record = (operation: string, ...args: unknown[]) => recordCall('chat', operation, ...args);

/** The played phone has a single conversation. */
interface Conversation {
  messages: ChatMessage[];
  isUnread: boolean;
}

const STORAGE_KEY = 'phone.chat';
const NO_CONVERSATION: Conversation = { messages: [], isUnread: false };

const events = {
  onConversationCreated: createEmitter<object>(),
  onUnreadTotalChange: createEmitter<{ count: number }>(),
};
let status: ChatStatus = 'uninitialized';
let page: ReturnType<typeof openChatPage> | undefined;

const read = (): Conversation =>
  JSON.parse(localStorage.getItem(STORAGE_KEY) ?? 'null') ?? NO_CONVERSATION;

function write(conversation: Conversation): void {
  localStorage.setItem(STORAGE_KEY, JSON.stringify(conversation));
  events.onUnreadTotalChange.emit({ count: Number(conversation.isUnread) });
}

function add(message: ChatMessage): void {
  const { messages } = read();
  write({ messages: [...messages, message], isUnread: !page });
  page?.append(message);
  if (!messages.length) events.onConversationCreated.emit({});
}

onOutsideMessage('chat message', ({ text }) => add({ from: 'support', text }));

export const supportChat: SupportChat = {
  getStatus: () => status,
  async configure(_apiKey, options) {
    record('configure', options);
    status = 'configured';
  },
  addEventListener: (name, listener) => void events[name].subscribe(listener),
  getUnreadCount: async () => Number(read().isUnread),
  setPushToken: (token) => record('setPushToken', token),
  unsetPushToken: () => record('unsetPushToken'),
  // The token is a secret, so it is not recorded.
  logIn: async () => record('logIn'),
  logOut() {
    record('logOut');
    write(NO_CONVERSATION);
  },
  show(mode) {
    record('show', mode);
    if (page) return;
    const { messages } = read();
    page = openChatPage((text) => add({ from: 'customer', text }));
    void page.closed.then(() => (page = undefined));
    for (const message of messages) page.append(message);
    write({ messages, isUnread: false });
  },
  isChatVisible: async () => page !== undefined,
};
