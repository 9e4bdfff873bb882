import { GraphQLError } from 'graphql';

const MAX_UNITS = 1000;

/** Expands cart or order lines into one entry per unit, each a copy of its line. */
export function toUnits<Line extends { quantity: number }>(
  lines: (Line | null | undefined)[],
): Line[] {
  const asked = lines.filter((line) => line != null);
  const impossible = asked.find(({ quantity }) => quantity < 1);
  if (impossible) throw new GraphQLError(`Nobody can buy ${impossible.quantity} of a product`);
  const count = asked.reduce((sum, { quantity }) => sum + quantity, 0);
  if (count > MAX_UNITS) {
    throw new GraphQLError(`${count} products are too many for one order: ${MAX_UNITS} fit`);
  }
  return asked.flatMap((line) =>
    Array.from({ length: line.quantity }, () => ({ ...line, quantity: 1 })),
  );
}
