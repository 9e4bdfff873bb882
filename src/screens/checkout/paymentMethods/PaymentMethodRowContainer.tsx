import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { methodIdOf } from '@/checkout/payments/paymentMethodList';
import { formatMethodLabel, formatUnusableReason } from '@/checkout/payments/paymentMethodTexts';
import { type CheckoutPaymentMethod, PaymentMethodType } from '@/checkout/state/checkoutRecords';
import { useFeatureConfig } from '@/state/flags/featureFlagHooks';
import type { TextFieldHandle } from '@/ui';
import { DeletePaymentCardButton, PaymentCardOption } from './cardOptions';
import { PaymentMethodRow } from './PaymentMethodRow';
import type { CardToDelete } from './useCardDeletion';

interface PaymentMethodRowContainerProps {
  item: CheckoutPaymentMethod;
  isSelected: boolean;
  isDeleteCardEnabled: boolean;
  onPaymentMethodPress: (rowId: string) => void;
  getCvv: (rowId: string) => string;
  onCvvInputChange: (code: string, rowId: string) => void;
  codeField?: Ref<TextFieldHandle>;
  setSelectedCardToDelete: (card: CardToDelete) => void;
}

export function PaymentMethodRowContainer({
  item,
  isSelected,
  isDeleteCardEnabled,
  onPaymentMethodPress,
  getCvv,
  onCvvInputChange,
  codeField,
  setSelectedCardToDelete,
}: PaymentMethodRowContainerProps) {
  const { type, nickname, secondaryLabel } = item;
  const intl = useIntl();
  const label = formatMethodLabel(intl, item);
  const badge = useFeatureConfig('checkoutPaymentMethodNewBadge');
  const newTypes = badge?.isEnabled && badge.metadata?.new_payment_methods;
  const rowId = methodIdOf(item);

  return (
    <PaymentMethodRow
      id={rowId}
      testID={`${type}-payment-method`}
      label={nickname ? `${nickname} · ${label}` : label}
      secondaryLabel={secondaryLabel}
      thirdLabel={formatUnusableReason(intl, item)}
      icon={item.icon}
      hasNewBadge={Array.isArray(newTypes) && newTypes.includes(type)}
      selected={isSelected}
      disabled={!item.isUsable}
      onPress={onPaymentMethodPress}
      showCvvInput={item.needSecurityCode}
      cvvInput={getCvv(rowId)}
      setCvvInput={onCvvInputChange}
      codeField={codeField}
      renderOptions={{
        shouldRender: isDeleteCardEnabled && type === PaymentMethodType.CARD,
        optionComponent: PaymentCardOption,
        removeComponent: (
          <DeletePaymentCardButton
            id={item.id}
            brandName={label}
            cardNumber={secondaryLabel}
            onPress={setSelectedCardToDelete}
          />
        ),
      }}
    />
  );
}
