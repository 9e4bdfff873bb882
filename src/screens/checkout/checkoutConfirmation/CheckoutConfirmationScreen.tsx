import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type FlatList, StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { confirmCheckout } from '@/checkout/confirmation/confirmationActions';
import { choose } from '@/checkout/state/checkoutActions';
import { selectCheckoutDefaultDeliveryNotes } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { announce } from '@/platform/device/announce';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { FlatListModalWrapper, ModalHeader, OpeningGuard } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { CheckoutConfirmationFooterView } from '../footer/CheckoutConfirmationFooterView';
import { ConfirmationDetails } from './ConfirmationDetails';
import { CONFIRMATION_HEADER_HEIGHT, ConfirmationHeader } from './ConfirmationHeader';
import { DeliveryNoteField } from './DeliveryNoteField';

const KEYBOARD_DELAY_MS = 500;
const SLOW_DOUBLE_TAP_MS = 600;
const APARTMENT_ROW = 1;
const NOTES_ROW = 2;

/** The last look at an order. The checkout below shows its processing and the result. */
export function CheckoutConfirmationScreen() {
  const t = useText();
  const dispatch = useAppDispatch();
  const closeSheet = useCloseSheet();
  const isFocused = useIsFocused();
  const { defaultAptNumber: aptNumber, defaultRiderNote: riderNotes } = useAppSelector(
    selectCheckoutDefaultDeliveryNotes,
  );
  const { list, setFocusedRow } = useScrollToFocusedRow();

  // A ref, because a second tap can come before the next render, and would pay again.
  const isCompleted = useRef(false);
  const complete = () => {
    if (isCompleted.current) return;
    isCompleted.current = true;
    announce(t('Processing'));
    // On a busy phone, the last letters are in the store before this screen renders them.
    const typed = selectCheckoutDefaultDeliveryNotes(getState());
    const notes = { aptNumber: typed.defaultAptNumber, riderNotes: typed.defaultRiderNote };
    void dispatch(confirmCheckout(notes));
    closeSheet();
  };

  return (
    <FlatListModalWrapper
      ref={list}
      onClose={closeSheet}
      // Unlike the default header, this one has no drag: a swipe must not close the sheet.
      customHeader={<ModalHeader isCloseButtonHidden headerContainerStyle={styles.handle} />}
      disableSwipeToClose
      withKeyboardAvoidingView
      contentContainerStyle={styles.sheet}
      ListHeaderComponent={<ConfirmationHeader onClose={closeSheet} />}
      stickyHeaderIndices={[0]}
      // Without a handler, scrolling to a row that is not measured yet throws.
      onScrollToIndexFailed={() => undefined}
      floatingButtonPropStyle={Styles.paddingHorizontal16}
      data={[
        <ConfirmationDetails key="details" />,
        <DeliveryNoteField
          key="apartment"
          label={t('Apartment Number')}
          value={aptNumber}
          onChangeText={(text) => dispatch(choose({ aptNumber: text }))}
          onFocus={() => setFocusedRow(APARTMENT_ROW)}
          onBlur={() => setFocusedRow(undefined)}
        />,
        <DeliveryNoteField
          key="notes"
          label={t('Do you have anything to add to your order?')}
          placeholder={t('Rider Notes')}
          value={riderNotes}
          onChangeText={(text) => dispatch(choose({ riderNotes: text }))}
          onFocus={() => setFocusedRow(NOTES_ROW)}
          onBlur={() => setFocusedRow(undefined)}
        />,
      ]}
      renderFooter={() => (
        <>
          <CheckoutConfirmationFooterView
            buttonLabel={t('Complete Order')}
            showFloatingTotal
            onPress={complete}
            buttonStyle={styles.button}
          />
          {/* The buttons of the checkout below and of the payment methods above have the same place. */}
          {isFocused && <OpeningGuard durationMs={SLOW_DOUBLE_TAP_MS} />}
        </>
      )}
    />
  );
}

/** Brings the focused row under the sticky header, once the keyboard has shrunk the sheet. */
function useScrollToFocusedRow() {
  const list = useRef<FlatList<ReactNode>>(null);
  const [index, setFocusedRow] = useState<number>();
  useEffect(() => {
    if (index === undefined) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const scroll = () =>
      list.current?.scrollToIndex({ index, viewOffset: CONFIRMATION_HEADER_HEIGHT });
    const cancel = runAfterInteractions(() => {
      timer = setTimeout(scroll, KEYBOARD_DELAY_MS);
    });
    return () => {
      cancel();
      clearTimeout(timer);
    };
  }, [index]);
  return { list, setFocusedRow };
}

const styles = StyleSheet.create({
  // The sheet's frame already starts below the status bar.
  sheet: { flex: 1, marginTop: Math.max(0, vp(50) - (initialWindowMetrics?.insets.top ?? 0)) },
  handle: { paddingTop: vp(6), paddingBottom: 0 },
  button: { marginVertical: 0 },
});
