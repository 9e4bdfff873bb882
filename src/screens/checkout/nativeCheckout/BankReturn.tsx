import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { process3dsResult } from '@/checkout/confirmation/processingActions';
import { useCanSettlePayments } from '@/checkout/payments/useCanSettlePayments';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectCheckoutOrderProcessingResult } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { Spinner } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { CheckoutHeaderContainer } from './CheckoutHeaderContainer';
import { useOrderProcessing } from './useOrderProcessing';

/**
 * In place of a checkout whose order the phone has forgotten: the bank's return link has started the
 * app. Completes the payment and shows its order, or leads home, where the tabs ask for it again.
 */
export function BankReturn({ redirectResult }: { redirectResult: string }) {
  const t = useText();
  const dispatch = useAppDispatch();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const goHome = () => navigateToHomeScreen();
  const status = CheckoutStatuses.PROCESSING_3DS_RESULT;
  const [submit] = useRequest(
    () => dispatch(process3dsResult({ status, redirectResult })).unwrap(),
    { onError: goHome },
  );
  useOnFocus(submit, useCanSettlePayments());
  useOrderProcessing();

  // Left below the result, this screen would submit the bank's answer for the next order as well.
  const isDone = useAppSelector((state) => Boolean(selectCheckoutOrderProcessingResult(state)));
  const isResultShown = !useIsFocused() && isDone;
  const close = useEffectEvent(useCloseSheet());
  useEffect(() => {
    if (isResultShown) close();
  }, [isResultShown]);

  useScreenFocusedAndroidBackPress(goHome);

  return (
    <>
      <CheckoutHeaderContainer title={t('Checkout')} onBackPress={goHome} />
      <View style={styles.page}>
        <Text style={Typography.hero3}>{t('Processing payment...')}</Text>
        <Spinner color={Colors.accentPrimary500} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ page: { ...Styles.flexCenterContent, gap: vp(16) } });
