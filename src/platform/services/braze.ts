import { onOutsideMessage } from '../browser/outsideWorld';
import { recordCall } from '../browser/recorder';
import { playedContentCards } from '../browser/system/contentCards';
import { showInAppMessage } from '../browser/system/inAppMessage';
import type { ContentCard, InAppMessage, PushSubscriptionType } from './brazeTypes';
import { type Subscription, createEmitter } from './emitter';
import { parseInAppMessage } from './parseInAppMessage';

const record = (operation: string, ...args: unknown[]) => recordCall('braze', operation, ...args);

const inAppMessages = createEmitter<InAppMessage>();

onOutsideMessage('in-app message', ({ message }) => {
  showInAppMessage(message);
  inAppMessages.emit(parseInAppMessage(message));
});
onOutsideMessage('content card', ({ text }) => playedContentCards.add(text));

export const braze = {
  logCustomEvent: (name: string, properties: Record<string, unknown>): void =>
    record('logCustomEvent', name, properties),
  changeUser: (id: string): void => record('changeUser', id),
  requestImmediateDataFlush: (): void => record('requestImmediateDataFlush'),
  setCustomUserAttribute: (name: string, value: string | null): void =>
    record('setCustomUserAttribute', name, value),
  setPushNotificationSubscriptionType: (type: PushSubscriptionType): void =>
    record('setPushNotificationSubscriptionType', type),

  /** The SDK presents each message itself. */
  subscribeToInAppMessage: inAppMessages.subscribe,
  logInAppMessageClicked: (message: InAppMessage): void =>
    record('logInAppMessageClicked', message),
  logInAppMessageImpression: (message: InAppMessage): void =>
    record('logInAppMessageImpression', message),
  logInAppMessageButtonClicked: (message: InAppMessage, buttonId: number): void =>
    record('logInAppMessageButtonClicked', message, buttonId),

  requestContentCardsRefresh: (): void => {
    record('requestContentCardsRefresh');
    playedContentCards.refresh();
  },
  getCachedContentCards: async (): Promise<ContentCard[] | undefined> => playedContentCards.read(),
  onContentCardsUpdated: (listener: (cards: ContentCard[] | undefined) => void): Subscription =>
    playedContentCards.subscribe(listener),
  launchContentCards: (): void => playedContentCards.show(),
};
