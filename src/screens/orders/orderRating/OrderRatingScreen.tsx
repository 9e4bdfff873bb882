import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { type FlatList, StyleSheet, Text, View } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { getMockServerOrderRatingTree } from '@/orders/rating/issuesTree';
import { selectOrder, selectRating } from '@/orders/rating/orderRatingSelectors';
import { setIssuesTree } from '@/orders/rating/orderRatingSlice';
import { IS_ANDROID } from '@/platform/constants';
import { STATUS_BAR_HEIGHT } from '@/platform/device/device';
import { useIsKeyboardVisible } from '@/platform/device/useKeyboard';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Sheet, Toast } from '@/ui';
import { Styles, Typography, WINDOW_HEIGHT, vp } from '@/ui/theme';
import { SubmitButton } from '../ratingFlow/SubmitButton';
import { OrderFeedbackContainer } from './OrderFeedbackContainer';
import { OrderRatingHeaderContainer } from './OrderRatingHeaderContainer';
import { asksForFeedback, useRatingActions } from './useRatingActions';

const FULL_HEIGHT = WINDOW_HEIGHT - (IS_ANDROID ? (STATUS_BAR_HEIGHT ?? 0) : 100);
/** What the order and the stars need above the button on a small phone. */
const MIN_HEIGHT = 380;
const REDUCED_HEIGHT = Math.max(MIN_HEIGHT, 0.65 * FULL_HEIGHT);
const RESIZE_MS = 500;

export function OrderRatingScreen() {
  const t = useText();
  const { locale } = useIntl();
  const dispatch = useAppDispatch();
  const order = useAppSelector(selectOrder);
  const rating = useAppSelector(selectRating);
  const { changeRating, close, submit, isReporting, hasReportFailed } = useRatingActions();
  const heightStyle = useHeightStyle(asksForFeedback(rating) ? FULL_HEIGHT : REDUCED_HEIGHT);

  useEffect(() => {
    dispatch(setIssuesTree(getMockServerOrderRatingTree(locale)));
  }, [dispatch, locale]);
  useOnFocus(
    () => AnalyticsService.trackOrderRatingViewed({ 'Order ID': order?.orderId }),
    Boolean(order?.orderId),
  );

  // The comment is the last section.
  const list = useRef<FlatList>(null);
  useIsKeyboardVisible({
    keyboardVisibleCallback: () => list.current?.scrollToOffset({ offset: 2 * WINDOW_HEIGHT }),
  });

  return (
    <Sheet
      ref={list}
      title={t('Rate your last order')}
      contentContainerStyle={heightStyle}
      onClose={() => close(false)}
      footer={
        <View style={styles.footer}>
          <Toast
            kind="error"
            visible={hasReportFailed && !isReporting}
            text={t(checkoutMessages.somethingWrong)}
          />
          <SubmitButton
            disabled={rating === undefined}
            shouldShowLoading={isReporting}
            onPress={submit}
          />
        </View>
      }
    >
      <OrderRatingHeaderContainer order={order} rating={rating} onChangeRating={changeRating} />
      <Body rating={rating} />
    </Sheet>
  );
}

function useHeightStyle(target: number) {
  const height = useSharedValue(target);
  useEffect(() => {
    height.set(withTiming(target, { duration: RESIZE_MS, easing: Easing.out(Easing.exp) }));
  }, [height, target]);
  return useAnimatedStyle(() => ({ height: height.get() }), [height]);
}

function Body({ rating }: { rating?: number }) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  if (asksForFeedback(rating)) {
    return (
      <View style={[Styles.paddingHorizontal16, { paddingBottom: bottom + (IS_ANDROID ? 10 : 0) }]}>
        <Text role="heading" style={[Typography.hero3, Styles.marginBottom8]}>
          {t('What could have been better?')}
        </Text>
        <OrderFeedbackContainer />
      </View>
    );
  }
  const isHidden = rating === undefined;
  return (
    <Text aria-hidden={isHidden} style={[styles.thanks, isHidden && Styles.opacity0]}>
      {t("We're happy to hear! Thank you for the feedback.")}
    </Text>
  );
}

const styles = StyleSheet.create({
  footer: { flex: 1, gap: vp(8) },
  thanks: {
    ...Typography.h320,
    ...Styles.centerText,
    marginTop: vp(24),
    paddingHorizontal: vp(32),
  },
});
