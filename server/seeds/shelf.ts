import type { Hub, Offer } from '../world/shop.ts';
import { noiseOf } from './noise.ts';
import { textFor } from './textFor.ts';

/** A hub's offers, with the lookups that the seeds of bundles and campaigns need. */
export interface Shelf {
  hub: Hub;
  offers: Offer[];
  /** Finds a product by its title, written as "Portuguese | Spanish". */
  named: (labels: string) => Offer;
  /** Some products of categories or sub-categories, shuffled, those in stock first. */
  from: (places: string[], count: number, accepts?: (offer: Offer) => boolean) => Offer[];
}

const isIn = ({ product }: Offer, place: string) =>
  product.subCategoryIds.some((id) => id === place || id.startsWith(`${place}-`));

/** A shuffle seeded by `list`, in which every picture appears once before any repeats. */
function mix(offers: Offer[], list: string): Offer[] {
  const seen = new Map<string, number>();
  const places = offers.map((offer) => {
    const { emoji, shape } = offer.product.picture;
    const look = `${shape} ${emoji}`;
    const round = seen.get(look) ?? 0;
    seen.set(look, round + 1);
    return { offer, place: round + noiseOf(`${list} ${offer.sku}`) };
  });
  return places.toSorted((a, b) => a.place - b.place).map(({ offer }) => offer);
}

export function shelfOf(hub: Hub, offers: Offer[]): Shelf {
  const byLabel = new Map(offers.map((offer) => [offer.product.title, offer]));
  return {
    hub,
    offers,
    named: (labels) => {
      const label = textFor(labels, hub.country);
      const offer = byLabel.get(label);
      if (!offer) throw new Error(`"${hub.id}" sells no "${label}"`);
      return offer;
    },
    from: (places, count, accepts = () => true) => {
      const found = offers.filter(
        (offer) => places.some((place) => isIn(offer, place)) && accepts(offer),
      );
      return mix(found, places.join(' '))
        .toSorted((a, b) => Number(b.quantity > 0) - Number(a.quantity > 0))
        .slice(0, count);
    },
  };
}
