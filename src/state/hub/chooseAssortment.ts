import { AssortmentType } from '../schemaEnums.generated';

/** By assortment: the hub that serves an address, null where none does, undefined while unknown. */
export type ServingHubs<Hub = unknown> = Partial<Record<AssortmentType, Hub | null>>;

export const otherAssortment = (assortment: AssortmentType): AssortmentType =>
  assortment === AssortmentType.Plus ? AssortmentType.Core : AssortmentType.Plus;

/**
 * What the answers about the hub of one assortment come to, the newest last: a hub, null for none, or
 * undefined as long as the question has to be asked again. A server can err once, and an area can
 * shrink for a minute, so a hub that was there before is gone only after two empty answers in a row.
 */
export function believeHub<Hub>(
  answers: readonly (Hub | null)[],
  wasThere: boolean,
): Hub | null | undefined {
  const [newest, before] = answers.toReversed();
  return newest === null && wasThere && before !== null ? undefined : newest;
}

/**
 * The assortment that an address is shopped in: the selected one, unless the other alone serves it.
 * Undefined outside of every delivery area. What is unknown, after a failed request, changes nothing.
 */
export function chooseAssortment(
  selected: AssortmentType,
  hubs: ServingHubs,
): AssortmentType | undefined {
  const other = otherAssortment(selected);
  if (hubs[selected] !== null || hubs[other] === undefined) return selected;
  return hubs[other] === null ? undefined : other;
}
