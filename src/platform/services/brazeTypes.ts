export type PushSubscriptionType = 'optedin' | 'unsubscribed';

export interface ContentCard {
  viewed: boolean;
}

export interface InAppMessage {
  /** The message as it was delivered; the SDK identifies it by this text. */
  inAppMessageJsonString: string;
  messageType: 'slideup' | 'modal' | 'full' | 'html_full';
  extras: Record<string, string>;
  buttons: { id: number }[];
}
