import { View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { capitalizeFirstLetter } from '@/lib/capitalizeFirstLetter';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useRouteParams } from '@/navigation/useRouteParams';
import { FlatListModalWrapper, GeneralButton, generateTestID } from '@/ui';
import { Styles } from '@/ui/theme';
import { CollapsibleQandA } from './CollapsibleQandA';
import { DiscountBreakdown } from './DiscountBreakdown';

/** Explains why a coupon takes off less than it promises. */
export function MaxDiscountCapScreen() {
  const discounts = useRouteParams<'MaxDiscountCapScreen'>();
  const t = useText();
  const closeSheet = useCloseSheet();
  useOnFocus(() => AnalyticsService.trackMaxCapBottomsheetViewed());
  return (
    <View {...generateTestID('cart-discount-info-screen')} style={Styles.flex1}>
      <FlatListModalWrapper
        fullScreen
        headerTitle={t('Your discounts')}
        headerAnimThreshold={0}
        onClose={closeSheet}
        ListHeaderComponent={<DiscountBreakdown {...discounts} />}
        data={useQuestions()}
        renderItem={({ item }) => <CollapsibleQandA {...item} />}
        floatingButtonPropStyle={Styles.paddingHorizontal16}
        renderFooter={() => (
          <GeneralButton
            testID="done-discount-info-button"
            label={t('Got it')}
            onPress={closeSheet}
          />
        )}
      />
    </View>
  );
}

function useQuestions() {
  const t = useText();
  return [
    {
      question: t('How do coupons and discounts work?'),
      answer: t('A coupon takes off at most the percentage of your purchase that is shown above.'),
    },
    {
      question: t('Can I use a coupon with discounted products in my bag?'),
      answer: t(
        'Yes. We work out the most that the coupon can add to the discounts you already have.',
      ),
    },
    {
      question: t('I met all the rules. Why was my coupon not applied?'),
      answer: t(
        "Your order had already reached the discount limit at {appName}.{br}{br}Your coupon has been reset, so you can use it on your next purchase.{br}{br}This doesn't apply to your first purchase.",
        { appName: capitalizeFirstLetter(APP_NAME), br: '\n' },
      ),
    },
  ];
}
