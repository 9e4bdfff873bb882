import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutErrorNotification,
  selectCheckoutOrderDetails,
} from '@/checkout/state/checkoutSelectors';
import { selectCheckoutFormValidationErrors } from '@/checkout/state/derivedSelectors';
import { useAppSelector } from '@/state/access';
import { vp } from '@/ui/theme';

/** The error notice lies over the top of the list. */
const NOTICE_HEIGHT = vp(82);

function sectionOf(errors: CheckoutValidationErrors[]): string {
  const { MISSING_PAYMENT_METHOD, VALID_CVV_MISSING, MISSING_DELIVERY_TIME_SLOT } =
    CheckoutValidationErrors;
  if (errors.includes(MISSING_PAYMENT_METHOD) || errors.includes(VALID_CVV_MISSING)) {
    return 'CheckoutPaymentSection';
  }
  return errors.includes(MISSING_DELIVERY_TIME_SLOT)
    ? 'ScheduleDeliverySection'
    : 'CheckoutDeliverySection';
}

/**
 * Scrolls to the section with the form's first error, unless the errors have just become fewer.
 * Offsets are sums of heights, because a browser reports no layout for a view that only moved.
 */
export function useScrollToFailingSection(sectionKeys: string[]) {
  const errors = useAppSelector(selectCheckoutFormValidationErrors);
  const order = useAppSelector(selectCheckoutOrderDetails);
  const hasNotice = Boolean(useAppSelector(selectCheckoutErrorNotification));
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const heights = useRef(new Map<string, number>());
  const target = useRef<string>(undefined);
  const lastErrorCount = useRef(errors.length);

  const scrollOnceMeasured = () => {
    if (!target.current) return;
    const above = sectionKeys.slice(0, sectionKeys.indexOf(target.current));
    if (!above.every((key) => heights.current.has(key))) return;
    target.current = undefined;
    const y = above.reduce((sum, key) => sum + (heights.current.get(key) ?? 0), 0);
    list.current?.scrollTo({ y: hasNotice ? Math.max(0, y - NOTICE_HEIGHT) : y, animated: true });
  };

  const followErrors = useEffectEvent(() => {
    const key = sectionOf(errors);
    const isDue = errors.length > 0 && errors.length >= lastErrorCount.current;
    lastErrorCount.current = errors.length;
    target.current = isDue && sectionKeys.includes(key) ? key : undefined;
    scrollOnceMeasured();
  });
  const shownSections = sectionKeys.join();
  useEffect(() => followErrors(), [errors, order, shownSections]);

  const measureSection = (key: string, { nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In the browser a covered screen is laid out at 0 by 0.
    if (layout.width === 0) return;
    heights.current.set(key, layout.height);
    scrollOnceMeasured();
  };
  return { list, measureSection };
}
