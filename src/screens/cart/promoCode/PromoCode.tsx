import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { PromoCodeErrors } from '@/cart/vouchers/promoCodeErrors';
import { useText } from '@/i18n/useText';
import { useReplacedFocus } from '@/platform/browser/useReplacedFocus';
import { announce } from '@/platform/device/announce';
import { Divider, Icon, LiveText } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { DiscountInfoWidget } from '../discountCap/DiscountInfoWidget';
import { InfoButton } from '../discountCap/InfoButton';
import { PromoCodeChip } from './PromoCodeChip';
import { PromoCodeEntry } from './PromoCodeEntry';

interface PromoCodeProps {
  /** The applied codes; only the first is shown. */
  promoCodes: readonly string[];
  voucherError?: string;
  voucherErrorType?: string;
  maxDiscountCap?: number | null;
  /** The cap for which the code was refused. */
  maxCapDiscountFromError?: number;
  /** While a code is added or removed. */
  loading: boolean;
  disable?: boolean;
  disableDivider?: boolean;
  onAddPromoCode: (code: string) => void;
  /** Gets the text that was typed, or else the applied code. */
  onRemovePromoCode: (code: string) => void;
  onInfoPressHandler: () => void;
  /** Called on mount, on every change of the text and on unmount. */
  onHidePreviousError: () => void;
}

/** Applies and removes a promo code. It knows neither cart nor order. It has no side padding. */
export function PromoCode({
  promoCodes: [appliedCode],
  voucherError,
  voucherErrorType,
  maxDiscountCap,
  maxCapDiscountFromError,
  loading,
  disable = false,
  disableDivider,
  onAddPromoCode,
  onRemovePromoCode,
  onInfoPressHandler,
  onHidePreviousError,
}: PromoCodeProps) {
  const t = useText();
  const [input, setInput] = useState('');
  const [sentInput, setSentInput] = useState('');

  const hidePreviousError = useEffectEvent(() => {
    onHidePreviousError();
  });
  useEffect(() => hidePreviousError(), [input]);
  useEffect(() => () => hidePreviousError(), []);

  const [lastCode, setLastCode] = useState(appliedCode);
  if (appliedCode !== lastCode) {
    setLastCode(appliedCode);
    // A code that was removed elsewhere, as after a paid order, must not be in the field again.
    if (!appliedCode) setInput('');
  }

  const isChangeAsked = useRef(false);
  const sayChange = useEffectEvent(() => {
    if (!isChangeAsked.current) return;
    isChangeAsked.current = false;
    announce(appliedCode ? t('Coupon {code} applied', { code: appliedCode }) : t('Coupon removed'));
  });
  useEffect(() => sayChange(), [appliedCode]);

  const isLocked = loading || disable;
  const column = useRef<ViewInstance>(null);
  const nextFocus = useReplacedFocus(column, isLocked ? undefined : (appliedCode ?? ''));

  const add = () => {
    Keyboard.dismiss();
    isChangeAsked.current = true;
    setSentInput(input);
    onAddPromoCode(input);
  };
  const remove = (code: string) => {
    isChangeAsked.current = true;
    onRemovePromoCode(input || code);
    setInput('');
  };

  return (
    <View ref={column} style={styles.column}>
      {appliedCode ? (
        <View style={styles.row}>
          <View style={styles.badge}>
            <Icon name="promocode" size={25} />
          </View>
          <Text style={[Typography.body4, Styles.flex1]}>{t('Rewards & Promos')}</Text>
          <PromoCodeChip
            code={appliedCode}
            disabled={isLocked}
            crossRef={nextFocus}
            handleCrossButtonTap={() => remove(appliedCode)}
          />
        </View>
      ) : (
        <PromoCodeEntry
          {...{ input, disable }}
          fieldRef={nextFocus}
          // Another code can be typed at once.
          loading={loading && input === sentInput}
          hasError={Boolean(voucherError)}
          onChange={(text) => setInput(text.trim())}
          onAdd={add}
        />
      )}
      {Boolean(voucherError) && (
        <View style={styles.row}>
          {voucherErrorType === PromoCodeErrors.COUPON_REJECTED_BY_CONDITION && (
            <Icon name="circle-progress" size={15} color={Colors.systemError400} />
          )}
          <LiveText role="alert" style={styles.error}>
            {voucherError}
          </LiveText>
          {Boolean(maxCapDiscountFromError) && <InfoButton hideIcon onPress={onInfoPressHandler} />}
        </View>
      )}
      <DiscountInfoWidget
        maxDiscountCap={maxDiscountCap}
        hideInfoIcon
        onPress={onInfoPressHandler}
      />
      {!disableDivider && <Divider style={styles.divider} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: vp(10) },
  row: { ...Styles.rowCenterItems, gap: vp(8) },
  badge: {
    ...Styles.centerContent,
    width: vp(42),
    height: vp(42),
    borderRadius: vp(21),
    backgroundColor: Colors.supportPrimary100,
  },
  error: { ...Typography.label2, flex: 1, color: Colors.systemError400 },
  divider: { marginTop: vp(6), marginBottom: 0 },
});
