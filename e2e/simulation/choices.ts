import { EXAMPLE_CPF, testCards } from '../../server/seeds/testCards.ts';
import { sleep } from '../phones/runtime/clock.ts';
import { applyVoucher, confirmMethod, confirmSheet, saveCard } from '../phones/steps.ts';
import { COUPONS, type CheckoutContents, timesIn } from './checkoutContents.ts';
import type { Customer } from './Customer.ts';
import { isReady, textsIn } from './places.ts';
import type { OwnChoice } from './rules.ts';

/** Resolves to what the checkout is to show then; undefined when the customer can't tell. */
type Choose<Key extends OwnChoice> = (
  customer: Customer,
) => Promise<CheckoutContents[Key] | undefined>;

const CPFS = [EXAMPLE_CPF, '11144477735', '39053344705'];

const pressSwitch =
  (label: string) =>
  async ({ phone, t }: Customer): Promise<boolean | undefined> => {
    const [view] = phone.findAll({ role: 'switch', name: t(label) });
    if (!view || !isReady(phone, view) || view.props.disabled || view.props.enabled === false)
      return undefined;
    const isOn = !(view.props.on ?? view.props.value);
    phone.device.views.send(view, 'topChange', { value: isOn });
    return isOn;
  };

const writeForDoor =
  (testID: string, write: (customer: Customer) => string) => async (customer: Customer) => {
    const { phone } = customer;
    const text = write(customer);
    await phone.tap({ testID: 'delivery-address-section-text' });
    await phone.type({ testID }, text);
    await confirmSheet(phone, 'delivery-address-screen-confirm-button');
    return text;
  };

const chooseTip: Choose<'tipOption'> = async ({ phone, dice }) => {
  const chips = phone
    .findAll({ role: 'radio', within: { testID: 'tip-chips-container' } })
    .filter((chip) => isReady(phone, chip) && textsIn(chip).length === 1);
  const chip = dice.pick(chips);
  await phone.touch(chip);
  return chips.indexOf(chip);
};

export const typeTip: Choose<'tipOption'> = async (customer) => {
  const { phone, dice } = customer;
  const amount = dice.pick(['3.33', '7.77', '12.22']);
  await phone.tap({ testID: 'custom-tip-chip' });
  await phone.type({ testID: 'custom-tip-input' }, amount);
  await confirmSheet(phone, 'custom-tip-confirm-button');
  return Math.round(Number(amount) * 100);
};

const useCoupon: Choose<'coupon'> = async (customer) => {
  const { phone, dice, t } = customer;
  customer.triedCoupon = undefined;
  const remove = { role: 'button', name: t('Remove coupon') };
  if (phone.findAll(remove).length) {
    await phone.tap(remove);
    return '';
  }
  const coupon = dice.pick(COUPONS);
  customer.triedCoupon = coupon;
  await applyVoucher(phone, coupon);
  // Some have expired.
  return undefined;
};

const chooseSlot: Choose<'delivery'> = async (customer) => {
  const { phone, dice, t } = customer;
  const schedule = { role: 'radio', name: t('Schedule delivery') };
  if (!phone.findAll(schedule).length) return undefined;
  await phone.tap(schedule);
  await phone.find({ testID: 'schedule-time-button' });
  const days = phone
    .findAll({ role: 'radio' })
    .filter(({ props }) => props.testID !== 'schedule-time-button');
  if (days.length) await phone.touch(dice.pick(days));
  await sleep(300);
  const slots = phone
    .findAll({ testID: 'schedule-time-button' })
    .filter((slot) => isReady(phone, slot));
  const slot = dice.pick(slots);
  await phone.touch(slot);
  const times = timesIn(textsIn(slot).join(' '));
  await confirmSheet(phone, 'schedule-delivery-confirm-button');
  return times;
};

const chooseMinutes: Choose<'delivery'> = async ({ phone, t }) => {
  const minutes = { role: 'radio', name: t('In minutes') };
  if (!phone.findAll(minutes).length) return undefined;
  await phone.tap(minutes);
  return 'in minutes';
};

const chooseMethod: Choose<'method'> = async (customer) => {
  const { phone, dice, t } = customer;
  await phone.tap({ testID: 'payment-method-section-text' });
  await phone.find({ testID: 'payment-method-screen-confirm-button' });
  const method = dice.pick(phone.findAll({ role: 'radio' }).filter((row) => isReady(phone, row)));
  await phone.touch(method);
  const name = String(method.props.accessibilityLabel);
  const digits = /\d{4}$/.exec(name)?.[0];
  const code = { name: RegExp(`${digits}$`), component: /TextInput/ };
  if (phone.findAll(code).length) await phone.type(code, '737');
  await confirmMethod(phone);
  return digits ?? (name === t('Pay with Card at Delivery') ? 'at the door' : name);
};

const addCard: Choose<'method'> = async (customer) => {
  const { phone, dice, t } = customer;
  const { number } = dice.pick(testCards);
  await phone.tap({ testID: 'payment-method-section-text' });
  await phone.tap(t('Add new payment method'));
  await saveCard(phone, number, 'Ana Ribeiro');
  await confirmMethod(phone);
  return number.slice(-4);
};

const writeDocument: Choose<'document'> = async (customer) => {
  const { phone, dice } = customer;
  const document = dice.pick(CPFS);
  const row = { testID: 'identification-section-text' };
  if (!phone.findAll(row).length) return undefined;
  await phone.tap(row);
  await phone.type({ testID: 'identification-information-text-input' }, document);
  await confirmSheet(phone, 'identification-information-confirm-button');
  return document;
};

/** How a customer changes what is on the checkout. */
export const choices: { [Key in OwnChoice]?: Choose<Key>[] } = {
  tipOption: [chooseTip, typeTip],
  usesPoints: [pressSwitch('Use Points')],
  usesWallet: [pressSwitch('Use Wallet')],
  usesFreeDelivery: [pressSwitch('Use Free Delivery')],
  coupon: [useCoupon],
  delivery: [chooseSlot, chooseMinutes],
  apartment: [writeForDoor('apartment-number-text-input', ({ dice }) => `${dice.between(1, 99)}B`)],
  notes: [
    writeForDoor('rider-notes-text-input', ({ dice }) => `Ring ${dice.between(2, 99)} times`),
  ],
  document: [writeDocument],
  method: [chooseMethod, addCard],
};
