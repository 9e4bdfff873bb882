import { expect } from 'vitest';
import { createPhone } from './createPhone.ts';
import { test } from './journey.ts';
import { isTimeSimulated, sleep } from './runtime/clock.ts';
import type { DeviceOptions } from './runtime/Device.ts';
import { launch } from './runtime/launch.ts';
import { network, startServer } from './runtime/network.ts';
import { simulate } from './runtime/simulate.ts';
import { confirmMethod, failRecommendations } from './steps.ts';

const START = Date.parse('2027-03-10T13:00:00Z');

/** Pays by card on a slow network, and returns every request and every screen with its time. */
async function play(os: DeviceOptions['os'], seed: number): Promise<string[]> {
  simulate({ seed, startAt: START });
  const log: string[] = [];
  const note = (entry: string) => void log.push(`${Date.now() - START} ${entry}`);
  const server = await startServer();
  network.plan = ({ name }) => {
    const toPhoneMs = Math.round(1000 * Math.random());
    note(`${name} takes ${toPhoneMs}`);
    return { toServerMs: 50, toPhoneMs };
  };
  await failRecommendations(server);
  const cart = { 'Maçã Gala 1 kg': 3 };
  const phone = createPhone(server, { os, city: 'São Paulo', customer: 'Ana', path: 'cart', cart });
  await launch(phone.device, ({ views }) => {
    const { onCommit } = views;
    views.onCommit = (roots) => {
      onCommit?.(roots);
      note(phone.texts().join(' | '));
    };
  });
  await phone.tap('Continuar');
  await phone.tap({ testID: 'select-payment-method' });
  await phone.tap({ role: 'radio', name: /4242/ });
  await phone.type({ name: /^CVV, .*4242$/ }, '737');
  await confirmMethod(phone);
  await phone.tap('Ir para o pagamento');
  await phone.type({ name: 'Complemento' }, '71');
  await phone.tap('Concluir pedido');
  await phone.find({ testID: 'order-screen' });
  await sleep(30_000);
  phone.endApp();
  return log;
}

test('a seed plays the same purchase each time, whatever else the machine does', async ({
  os,
  skip,
}) => {
  skip(!isTimeSimulated());
  const log = await play(os, 42);
  expect(log.length).toBeGreaterThan(100);
  expect(await play(os, 42)).toEqual(log);
  expect(await play(os, 43)).not.toEqual(log);
});
