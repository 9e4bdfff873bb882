import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { EmptyProductsPlaceholder } from '@/ui';

interface OrderHistoryEmptyListContainerProps {
  handleExploreCta: () => void;
  style?: StyleProp<ViewStyle>;
  buttonContainerWrapperStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
}

export function OrderHistoryEmptyListContainer({
  handleExploreCta,
  ...styles
}: OrderHistoryEmptyListContainerProps) {
  const t = useText();
  return (
    <EmptyProductsPlaceholder
      {...styles}
      iconName="empty-cart-icon"
      title={t('Whoops!')}
      subTitle={t("It doesn't look like you've ordered with us recently")}
      buttonLabel={t('Discover products')}
      onPress={() => handleExploreCta()}
    />
  );
}
