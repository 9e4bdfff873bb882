import type { AdditionalProductDetailFieldsFragment } from '../../operations.generated';
import { convertToWebp } from './webpAddress';

/** What only the page of a product shows. */
export interface AdditionalProductDetails {
  /** One paragraph of HTML or more. */
  longDescription?: string;
  bigImageUrl?: string;
  imageUrls: string[];
  vendorName?: string;
  alcoholPercentByVolume?: number;
  loyaltyPoints?: number;
}

export function parseAndValidateAdditionalProductDetails(
  product?: AdditionalProductDetailFieldsFragment | null,
): AdditionalProductDetails | undefined {
  if (!product) return undefined;
  return {
    longDescription: parseProductDescription(product.long_description),
    bigImageUrl: product.packshot1_front_grid?.url ?? undefined,
    imageUrls: createImageList(product),
    vendorName: product.vendor_name ?? undefined,
    alcoholPercentByVolume: product.alcohol_percent_by_volume ?? undefined,
    loyaltyPoints: product.price?.loyalty?.pointsWithMultiplier ?? undefined,
  };
}

const EMPTY_DESCRIPTIONS = ['<p></p>', '<p><br></p>'];

/** The description as a paragraph; one of several lines is wrapped even when it already is one. */
export function parseProductDescription(description?: string | null): string | undefined {
  if (!description || EMPTY_DESCRIPTIONS.includes(description)) return undefined;
  return /^<p>.*<\/p>$/.test(description) ? description : `<p>${description}</p>`;
}

/** The pictures in the order in which they are shown, the front first. */
export const createImageList = (product: AdditionalProductDetailFieldsFragment): string[] =>
  [
    product.packshot1_front_grid?.url,
    product.optimized2_other,
    product.optimized1_packshot_prop,
    product.innerpack1,
    product.packshot3_back,
    product.ingredients1_cutout,
    product.ingredients2_cutout,
    product.ingredients3_cutout,
    product.nutritional1_cutout,
    product.nutritional2_cutout,
    product.nutritional3_cutout,
    product.additional1_cutout,
    product.additional2_cutout,
    product.additional3_cutout,
    product.additional4_cutout,
    product.packshot4_left,
    product.packshot5_right,
    product.packshot6_top,
    product.packshot7_bottom,
  ]
    .filter((address) => typeof address === 'string')
    .map(convertToWebp);
