import { useNavigation } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '@/i18n/useText';
import { EmptyProductsPlaceholder } from '@/ui';

interface OrderHistoryEmptyListContainerProps {
  style?: StyleProp<ViewStyle>;
  buttonContainerWrapperStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
}

export function OrderHistoryEmptyListContainer(styles: OrderHistoryEmptyListContainerProps) {
  const t = useText();
  const { navigate } = useNavigation();
  return (
    <EmptyProductsPlaceholder
      {...styles}
      iconName="empty-cart-icon"
      title={t('Whoops!')}
      subTitle={t("It doesn't look like you've ordered with us recently")}
      buttonLabel={t('Discover products')}
      onPress={() => navigate('BottomTabNavigator', { screen: 'Explore' })}
    />
  );
}
