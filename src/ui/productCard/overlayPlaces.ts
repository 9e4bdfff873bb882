interface CompetingTags {
  isMaxQuantitySold?: boolean;
  isSoonToExpire?: boolean;
  willShowProductAttributes?: boolean;
  isOutOfStock?: boolean;
}

type Place = 'top' | 'bottom' | 'hidden';

/** Where the four tags go that compete for the bottom of a product's image. */
export function overlayPlaces({
  isMaxQuantitySold: isMax,
  isSoonToExpire,
  willShowProductAttributes: isCold,
  isOutOfStock,
}: CompetingTags): Record<'ad' | 'maxQuantity' | 'soonToExpire' | 'attributes', Place> {
  const placeAt = (isShown: boolean | undefined, isAtTop?: boolean): Place => {
    if (!isShown) return 'hidden';
    return isAtTop ? 'top' : 'bottom';
  };
  const isAdAtTop = isMax && !isCold;
  return {
    ad: placeAt(isAdAtTop || !isOutOfStock, isAdAtTop),
    maxQuantity: placeAt(isMax, isSoonToExpire || isCold),
    soonToExpire: placeAt(isSoonToExpire, isCold && !isMax),
    attributes: placeAt(isCold && !(isSoonToExpire && isMax)),
  };
}
