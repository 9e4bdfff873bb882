import type { SupportChat } from './supportChatTypes';

const doNothing = async () => {};

/** Quiet during start-up and sign-in; only opening the chat fails. */
const missingModule: SupportChat = {
  getStatus: () => 'configurationError',
  configure: doNothing,
  addEventListener: () => {},
  getUnreadCount: async () => 0,
  setPushToken: doNothing,
  unsetPushToken: doNothing,
  logIn: doNothing,
  logOut: doNothing,
  show: () => Promise.reject(new Error('This build has no chat module')),
  isChatVisible: async () => false,
};

function loadModule(): SupportChat {
  try {
    // Inside `try`, Metro bundles without the package.
    return require('@kustomer/chat-react-native').default;
  } catch {
    return missingModule;
  }
}

export const supportChat: SupportChat = loadModule();
