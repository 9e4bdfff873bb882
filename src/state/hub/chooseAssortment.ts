import { AssortmentType } from '../schemaEnums.generated';

/** By assortment: the hub that serves an address, null where none does, undefined while unknown. */
export type ServingHubs<Hub = unknown> = Partial<Record<AssortmentType, Hub | null>>;

export const otherAssortment = (assortment: AssortmentType): AssortmentType =>
  assortment === AssortmentType.Plus ? AssortmentType.Core : AssortmentType.Plus;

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
