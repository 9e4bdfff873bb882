import type { BrazeInAppMessage } from '@braze/react-native-sdk';
import { brazeSdk as sdk } from './brazeSdk';
import type { ContentCard, InAppMessage, PushSubscriptionType } from './brazeTypes';
import type { Subscription } from './emitter';
import { parseInAppMessage } from './parseInAppMessage';

const noSubscription: Subscription = { remove: () => {} };

/** The SDK's reports read only `inAppMessageJsonString`. */
const toSdk = (message: InAppMessage) => message as BrazeInAppMessage;

export const braze = {
  logCustomEvent: (name: string, properties: Record<string, unknown>): void =>
    sdk()?.logCustomEvent(name, properties),
  changeUser: (id: string): void => sdk()?.changeUser(id),
  requestImmediateDataFlush: (): void => sdk()?.requestImmediateDataFlush(),
  setCustomUserAttribute: (name: string, value: string | null): void =>
    sdk()?.setCustomUserAttribute(name, value),
  setPushNotificationSubscriptionType: (type: PushSubscriptionType): void =>
    sdk()?.setPushNotificationSubscriptionType(type),

  /** The SDK presents each message itself. */
  subscribeToInAppMessage: (listener: (message: InAppMessage) => void): Subscription =>
    sdk()?.subscribeToInAppMessage(true, ({ inAppMessage }) =>
      listener(parseInAppMessage(inAppMessage.inAppMessageJsonString)),
    ) ?? noSubscription,
  logInAppMessageClicked: (message: InAppMessage): void =>
    sdk()?.logInAppMessageClicked(toSdk(message)),
  logInAppMessageImpression: (message: InAppMessage): void =>
    sdk()?.logInAppMessageImpression(toSdk(message)),
  logInAppMessageButtonClicked: (message: InAppMessage, buttonId: number): void =>
    sdk()?.logInAppMessageButtonClicked(toSdk(message), buttonId),

  requestContentCardsRefresh: (): void => sdk()?.requestContentCardsRefresh(),
  getCachedContentCards: async (): Promise<ContentCard[] | undefined> =>
    sdk()?.getCachedContentCards(),
  onContentCardsUpdated: (listener: (cards: ContentCard[] | undefined) => void): Subscription =>
    sdk()?.addListener('contentCardsUpdated', ({ cards }) => listener(cards)) ?? noSubscription,
  launchContentCards: (): void => sdk()?.launchContentCards(),
};
