import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { selectCartProductsList } from '@/cart/cartSelectors';
import { clearCart } from '@/cart/cartSlice';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { BackButton, CollapseView, Icon, Touchable, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { DeliveryEtaContainer } from '../../DeliveryEtaContainer';
import { ClearCartModalContainer } from './ClearCartModalContainer';
import { BundleDeactivationNotice, StoreClosedNotice } from './headerNotices';

interface CartHeaderContainerProps {
  onBackButtonPress: () => void;
  /** Whether the cart is being ordered, and takes no changes. */
  isLocked: boolean;
}

export function CartHeaderContainer({ onBackButtonPress, isLocked }: CartHeaderContainerProps) {
  return (
    <View>
      <View {...generateTestID('cart-header-wrapper')} style={styles.row}>
        <View style={[Styles.flex1, Styles.alignStart]}>
          <BackButton onPress={onBackButtonPress} containerStyle={Styles.squareSize40} />
        </View>
        <CartTitle />
        <View style={[Styles.flex1, Styles.alignEnd, isLocked && Styles.inert]}>
          <ClearCartButton />
        </View>
      </View>
      <DeliveryEtaContainer />
      {/* `CollapseView` animates its height, so the list springs up when a notice is closed. */}
      <CollapseView
        renderHeader={() => (
          <>
            <StoreClosedNotice />
            <BundleDeactivationNotice />
          </>
        )}
      />
    </View>
  );
}

function CartTitle() {
  const t = useText();
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  return (
    <View style={styles.titleBox}>
      {isPlus && (
        <View style={styles.plusBadge}>
          <Icon name="super-tovu" size={18} />
        </View>
      )}
      <Text
        {...generateTestID('cart-header-title')}
        role="heading"
        numberOfLines={1}
        style={styles.title}
      >
        {isPlus ? t('SuperTovu Cart') : t('Shopping Cart')}
      </Text>
    </View>
  );
}

function ClearCartButton() {
  const t = useText();
  const dispatch = useAppDispatch();
  const hasProducts = useAppSelector((state) => selectCartProductsList(state).length > 0);
  const [clearCartOpen, setClearCartOpen] = useState(false);
  return (
    <>
      {hasProducts && (
        <Touchable
          accessibilityLabel={t('Clear Shopping Cart')}
          testID="trash-button"
          touchArea={10}
          onPress={() => setClearCartOpen(true)}
          style={Styles.marginRight8}
        >
          <Icon name="trash" size={24} />
        </Touchable>
      )}
      <ClearCartModalContainer
        {...{ clearCartOpen, setClearCartOpen }}
        onClearCart={() => dispatch(clearCart())}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { ...ScreenStyles.headerStyles, paddingLeft: vp(6), paddingRight: vp(8) },
  titleBox: { ...Styles.row, ...Styles.centerContent, flex: 4, gap: vp(8) },
  title: { ...Typography.h1, flexShrink: 1, textAlign: 'center' },
  plusBadge: {
    paddingHorizontal: vp(8),
    paddingVertical: vp(3),
    borderRadius: vp(12),
    backgroundColor: Colors.brandSecondary200,
  },
});
