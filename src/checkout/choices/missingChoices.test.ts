import { expect, test } from 'vitest';
import type { Choices, OrderFields } from '../state/checkoutRecords';
import { missingChoices } from './missingChoices';

const slot = { slotId: 'a' };
const scheduled = (slotId: string) => ({
  deliveryProperties: { deliveryType: 'SCHEDULED', scheduledDeliverySlot: { slotId } },
});
const instant = { deliveryProperties: { deliveryType: 'INSTANT', scheduledDeliverySlot: null } };
const tipOptions = [0, 10].map((percentage) => ({ percentage, amount: percentage / 2.999 }));
const document = { documentType: 'cpf', documentNumber: '529.982.247-25' } as const;
const taxDetails = { identificationData: '52998224725' };
const anothersDetails = { identificationData: '39053344705' };

test.each<[Choices, object, isMissing: boolean]>([
  [{}, scheduled('a'), false],
  [{ delivery: undefined }, scheduled('a'), false],
  [{ delivery: slot }, scheduled('a'), false],
  [{ delivery: slot }, scheduled('b'), true],
  [{ delivery: slot }, instant, true],
  [{ delivery: slot }, {}, true],
  [{ delivery: 'INSTANT' }, instant, false],
  [{ delivery: 'INSTANT' }, scheduled('b'), true],

  [{ tip: { tipPercentage: '10' } }, { tip: '3.33', tipOptions }, false],
  [{ tip: { tipPercentage: '10' } }, { tip: '0.00', tipOptions }, true],
  [{ tip: { tipPercentage: '10' } }, { tip: '0.00', tipOptions: null }, true],
  [{ tip: { tipPercentage: '0' } }, { tip: '0.00', tipOptions: null }, false],
  [{ tip: { tipPercentage: '0' } }, { tip: '3.33', tipOptions }, true],
  [{ tip: { tipAmount: '5.' } }, { tip: '5.00', tipOptions }, false],
  [{ tip: { tipAmount: '5' } }, { tip: null, tipOptions }, true],

  [{ usesPoints: true }, { pointsDiscountUnits: '300', totalPrice: '9.00' }, false],
  [{ usesPoints: true }, { pointsDiscountUnits: '0', totalPrice: '9.00' }, true],
  [{ usesPoints: true }, { pointsDiscountUnits: '0', totalPrice: '0.00' }, false],
  [{ usesPoints: false }, { pointsDiscountUnits: '300', totalPrice: '9.00' }, true],
  [{ usesWallet: true }, { refundWalletPayment: '0.00', cashPayment: '9.00' }, true],
  [{ usesWallet: true }, { refundWalletPayment: '0.00', cashPayment: '0.00' }, false],
  [{ usesFreeDelivery: true }, { deliveryProperties: { deliveryFeeValue: '9.90' } }, true],
  [{ usesFreeDelivery: true }, { deliveryProperties: { deliveryFeeValue: '0.00' } }, false],
  [{ usesFreeDelivery: false }, { deliveryProperties: { freeDeliveryTokenUsed: true } }, true],

  [{ document }, { enableIdentificationInfo: true, taxDetails }, false],
  [{ document }, { enableIdentificationInfo: true, taxDetails: null }, true],
  [{ document }, { enableIdentificationInfo: true, taxDetails: anothersDetails }, true],
  [{ document }, { enableIdentificationInfo: false, taxDetails: null }, false],
])('of %j the order %j lacks something: %s', (choices, order, isMissing) => {
  const missing = missingChoices(choices, order as OrderFields);
  expect(missing).toEqual(isMissing ? Object.keys(choices) : []);
});
