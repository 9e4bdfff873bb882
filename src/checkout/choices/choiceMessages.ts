import type { IntlShape } from 'react-intl';
import { checkoutMessages } from '../checkoutMessages';
import type { ChoiceName } from '../state/checkoutRecords';

const names: Record<ChoiceName, { defaultMessage: string }> = {
  delivery: { defaultMessage: 'delivery time' },
  document: { defaultMessage: 'identity document' },
  usesFreeDelivery: { defaultMessage: 'free delivery' },
  tip: { defaultMessage: 'tip' },
  usesPoints: { defaultMessage: 'points' },
  usesWallet: { defaultMessage: 'wallet credit' },
};

interface MissingChoices {
  isSlotLost: boolean;
  gone: ChoiceName[];
  /** Choices whose request has failed. The customer can try them again. */
  unset: ChoiceName[];
}

/** The text of the checkout's notice. */
export function describeMissingChoices(
  { formatMessage }: IntlShape,
  { isSlotLost, gone, unset }: MissingChoices,
) {
  const listOf = (choices: ChoiceName[]) =>
    choices.map((name) => formatMessage(names[name])).join(', ');
  const sentences = [
    isSlotLost && formatMessage(checkoutMessages.slotLost),
    gone.length > 0 &&
      formatMessage(
        {
          defaultMessage:
            "No longer available: {choices}. You haven't been charged: please check the new total.",
        },
        { choices: listOf(gone) },
      ),
    unset.length > 0 &&
      formatMessage(
        { defaultMessage: "We couldn't add this to your order: {choices}. Please try again." },
        { choices: listOf(unset) },
      ),
  ];
  return sentences.filter(Boolean).join('\n') || undefined;
}
