import { GraphQLError } from 'graphql';

const MOST_UNITS = 1000;

/** One entry for each unit that the lines of a cart or an order ask for, as its line came. */
export function toUnits<Line extends { quantity: number }>(lines: (Line | null)[] = []): Line[] {
  const asked = lines.filter((line) => line !== null);
  const impossible = asked.find(({ quantity }) => quantity < 1);
  if (impossible) throw new GraphQLError(`Nobody can buy ${impossible.quantity} of a product`);
  const count = asked.reduce((sum, { quantity }) => sum + quantity, 0);
  if (count > MOST_UNITS) {
    throw new GraphQLError(`${count} products are too many for one order: ${MOST_UNITS} fit`);
  }
  return asked.flatMap((line) =>
    Array.from({ length: line.quantity }, () => ({ ...line, quantity: 1 })),
  );
}
