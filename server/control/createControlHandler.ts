import type { Handler } from '../http/createApp.ts';
import { type World, createWorld } from '../world/world.ts';
import { appCommands, describeApp } from './app.ts';
import { clockCommands, describeClock } from './clock.ts';
import { conditionCommands, describeConditions } from './conditions.ts';
import { customerCommands, describeCustomers } from './customers.ts';
import { describeFeedback } from './feedback.ts';
import { describeHubs, hubCommands } from './hubs.ts';
import { type Commands, type Input, InvalidInput } from './input.ts';
import { describeNetwork, networkCommands } from './network.ts';
import { describeOrders, orderCommands } from './orders.ts';
import { findProducts, productCommands } from './products.ts';

const commands: Commands = {
  ...appCommands,
  ...clockCommands,
  ...conditionCommands,
  ...customerCommands,
  ...hubCommands,
  ...networkCommands,
  ...orderCommands,
  ...productCommands,
  reset: (world) => void Object.assign(world, createWorld()),
};

const describe = (world: World) => ({
  ...describeApp(world),
  ...describeClock(world),
  ...describeConditions(world),
  ...describeCustomers(world),
  ...describeFeedback(world),
  ...describeHubs(world),
  ...describeNetwork(world),
  ...describeOrders(world),
});

/** Everything that the page beside the phone shows. */
export type ControlState = ReturnType<typeof describe>;

/** Runs a command without a request, for unit tests. Throws `InvalidInput`. */
export function runCommand(world: World, name: string, input: Input = {}): void {
  const command = Object.hasOwn(commands, name) ? commands[name] : undefined;
  if (!command) throw new InvalidInput(`There is no command "${name}"`);
  command(world, input);
}

/**
 * The controls for the page beside the phone and for journeys. `GET /control` returns the state,
 * `GET /control/products?name=` searches products, and `POST /control/<command>` runs a command and
 * returns the new state.
 */
export function createControlHandler(world: World): Handler {
  return async (request) => {
    const { pathname, searchParams } = new URL(request.url);
    const name = pathname.slice('/control/'.length);
    if (request.method === 'GET' && !name) return Response.json(describe(world));
    if (request.method === 'GET' && name === 'products') {
      return Response.json(findProducts(world, searchParams.get('name') ?? ''));
    }
    if (request.method !== 'POST') {
      const message = 'Send commands with POST';
      return Response.json({ message }, { status: 405, headers: { allow: 'POST' } });
    }
    try {
      runCommand(world, name, Object(await request.json().catch(() => ({}))) as Input);
      return Response.json(describe(world));
    } catch (error) {
      if (!(error instanceof InvalidInput)) throw error;
      return Response.json({ message: error.message }, { status: 400 });
    }
  };
}
