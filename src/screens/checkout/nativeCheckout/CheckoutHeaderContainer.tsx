import { View } from 'react-native';
import { PageHeader, generateTestID } from '@/ui';

interface CheckoutHeaderContainerProps {
  title: string;
  onBackPress: () => void;
}

export function CheckoutHeaderContainer({ title, onBackPress }: CheckoutHeaderContainerProps) {
  return (
    <View {...generateTestID('checkout-header-container')}>
      <PageHeader title={title} onBackPress={() => onBackPress()} />
    </View>
  );
}
