import type { Ref } from 'react';
import { StyleSheet, Text, View, type ViewInstance } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton, Icon, generateTestID } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { CartLink } from './CartLink';

interface EmptyCartProps {
  ref?: Ref<ViewInstance>;
  showCartImport: boolean;
  onAddItemsPress: () => void;
  onCartImportPress: () => void;
}

export function EmptyCart({
  ref,
  showCartImport,
  onAddItemsPress,
  onCartImportPress,
}: EmptyCartProps) {
  const t = useText();
  return (
    <View ref={ref} {...generateTestID('empty-products-list')} style={styles.column}>
      <Icon name="empty-cart-icon" />
      <Text {...generateTestID('cart-empty-label')} style={styles.label}>
        {t('Your Cart is Empty!')}
      </Text>
      <GeneralButton
        testID="cart-add-items"
        label={t('Add Items')}
        labelStyle={styles.buttonLabel}
        labelProps={{ adjustsFontSizeToFit: true }}
        onPress={onAddItemsPress}
        avoidInnerPadding
        containerStyle={styles.buttonBox}
        buttonStyle={styles.button}
      />
      {showCartImport && (
        <CartLink
          label={t('Add assembled bag on the website')}
          onPress={onCartImportPress}
          style={Styles.marginTop32}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', marginTop: vp(40), paddingHorizontal: vp(16) },
  label: { ...Typography.hero2, marginVertical: vp(16), textAlign: 'center' },
  buttonBox: { width: vp(139) },
  button: { height: vp(55), paddingHorizontal: vp(10) },
  buttonLabel: { fontSize: vp(16) },
});
