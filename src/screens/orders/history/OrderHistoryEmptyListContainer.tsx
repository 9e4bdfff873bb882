import { useIntl } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';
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
  const { formatMessage } = useIntl();
  return (
    <EmptyProductsPlaceholder
      {...styles}
      iconName="empty-cart-icon"
      title={formatMessage({ id: 'MZIgc/', defaultMessage: 'Whoops!' })}
      subTitle={formatMessage({
        id: '3ZTRBB',
        defaultMessage: "It doesn't look like you've ordered with us recently",
      })}
      buttonLabel={formatMessage({ id: 'JEC9zZ', defaultMessage: 'Discover products' })}
      onPress={() => handleExploreCta()}
    />
  );
}
