import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { addToCartAction, removeManualSingleSkuFromCartAction } from '@/cart/cartActions';
import type { CartItemLocation } from '@/cart/cartRecords';
import { makeSelectCartSkuQuantityWithoutSecondaryProducts } from '@/cart/cartSelectors';
import { addWaitingTaps, sendTaps } from '@/cart/waitingTaps';
import { useDebounced } from '@/lib/useDebounced';
import { useStableCallback } from '@/lib/useStableCallback';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { StepperInput, type StepKind, Tooltip, trigger } from '@/ui';
import { limitTooltip } from './limitTooltip';

const TAP_BATCH_MS = 200;

/** Where a card is shown, for the analytics of what is added from it. */
export interface CartAttribution {
  containerType?: string;
  campaignId?: string;
  campaignType?: string;
  searchQueryId?: string;
  searchResultPosition?: number;
}

interface AddToCartButtonContainerProps extends CartAttribution {
  productSku: string;
  productName?: string | null;
  locationAttributes?: CartItemLocation;
  /** How many more units may be added. */
  maxQuantity?: number;
  isMax?: boolean;
  /** Ignored while the cart holds the product, so that it can still be removed. */
  disabled?: boolean;
  tooltipText?: string;
  useTrashIcon?: boolean;
  /** Maps the cart's quantity to the one that is shown. */
  cartQuantityModifier?: (quantity: number) => number;
  onAddToCart?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The stepper of one product. It counts each tap at once, and sends a burst to the cart as one. */
export default function AddToCartButtonContainer(props: AddToCartButtonContainerProps) {
  // A recycled list cell must not hand pending taps on to its next product. Only a stepper that was
  // tapped is replaced: mounting a new one for every product would slow scrolling down.
  const [{ key, tappedSku }, setUse] = useState<{ key: number; tappedSku?: string }>({ key: 0 });
  const sku = props.productSku;
  if (tappedSku !== undefined && tappedSku !== sku) setUse({ key: key + 1 });
  return <ProductStepper key={key} {...props} onTap={() => setUse({ key, tappedSku: sku })} />;
}

function ProductStepper({
  productSku: sku,
  productName,
  locationAttributes,
  maxQuantity,
  isMax,
  disabled,
  tooltipText,
  useTrashIcon: hasTrashIcon,
  cartQuantityModifier,
  onAddToCart,
  containerType,
  campaignId,
  campaignType,
  searchQueryId,
  searchResultPosition,
  style,
  onTap,
}: AddToCartButtonContainerProps & { onTap: () => void }) {
  const dispatch = useAppDispatch();
  const route = useRoute();
  const inCart = useAppSelector(makeSelectCartSkuQuantityWithoutSecondaryProducts(sku));
  const quantity = cartQuantityModifier ? cartQuantityModifier(inCart) : inCart;
  const isAtLimit = Boolean(isMax) || (maxQuantity !== undefined && maxQuantity <= 0);
  const [isTooltipShown, setTooltipShown] = useState(false);
  const pendingTaps = useRef(0);

  const add = (taps: number, location: CartItemLocation) => {
    const params: { campaignTrackerArgs?: CampaignTrackerArgs } | undefined = route.params;
    const campaignTrackerArgs =
      campaignId || containerType || campaignType
        ? { campaignId, containerType, campaignType }
        : params?.campaignTrackerArgs;
    const meta = { campaignTrackerArgs, searchQueryId, searchResultPosition };
    // The stock may have fallen below what the cart holds since the taps.
    const allowed = maxQuantity ? Math.min(taps, maxQuantity) : taps;
    if (allowed <= 0) return;
    dispatch(addToCartAction({ sku, location, quantity: allowed, meta }));
    onAddToCart?.();
  };

  const changeCart = useStableCallback(() => {
    // One fresh record for the whole burst: a removal writes its bundle into it for the next one.
    const location = { sourceScreen: route.name, ...locationAttributes };
    const taps = pendingTaps.current;
    pendingTaps.current = 0;
    if (taps > 0) add(taps, location);
    for (let removed = 0; removed < -taps; removed += 1) {
      dispatch(removeManualSingleSkuFromCartAction({ sku, location }));
    }
  });
  const sendTapsSoon = useDebounced(
    () => requestAnimationFrame(() => sendTaps(changeCart)),
    TAP_BATCH_MS,
  );

  const countTap = (_count: number, _step: number, kind: StepKind) => {
    onTap();
    trigger();
    pendingTaps.current += kind === 'increment' ? 1 : -1;
    addWaitingTaps(changeCart);
    sendTapsSoon();
  };
  const refuseTap = () => {
    onTap();
    setTooltipShown(isAtLimit);
  };

  return (
    <Tooltip
      {...limitTooltip(tooltipText)}
      visible={isTooltipShown}
      onClose={() => setTooltipShown(false)}
    >
      <StepperInput
        itemName={productName ?? ''}
        value={quantity}
        disabled={quantity === 0 && disabled}
        isMax={isAtLimit}
        useTrashIcon={hasTrashIcon}
        style={style}
        onChange={countTap}
        onDisabledPress={refuseTap}
      />
    </Tooltip>
  );
}
