import type { InAppMessage } from './brazeTypes';

const MESSAGE_TYPES = ['slideup', 'modal', 'full', 'html_full'] as const;

interface DeliveredMessage {
  type?: unknown;
  extras?: Record<string, unknown> | null;
  btns?: ({ id?: unknown } | null)[] | null;
}

/** Reads a message in the JSON form in which the messaging service delivers it. */
export function parseInAppMessage(json: string): InAppMessage {
  const { type, extras, btns } = JSON.parse(json) as DeliveredMessage;
  const texts = Object.entries(extras ?? {}).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  return {
    inAppMessageJsonString: json,
    messageType: MESSAGE_TYPES.find((known) => known === String(type).toLowerCase()) ?? 'slideup',
    extras: Object.fromEntries(texts),
    buttons: (btns ?? []).map((button) => ({ id: typeof button?.id === 'number' ? button.id : 0 })),
  };
}
