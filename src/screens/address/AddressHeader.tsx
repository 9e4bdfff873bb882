import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { PageHeader } from '@/ui';

interface AddressHeaderProps {
  /** Without it there is no back button. */
  onBackPress?: () => void;
}

export function AddressHeader({ onBackPress }: AddressHeaderProps) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ marginTop: top }}>
      <PageHeader title={t('Add Address')} onBackPress={onBackPress} />
    </View>
  );
}
