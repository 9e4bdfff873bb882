import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageHeader } from '@/ui';

interface SimpleUserHeaderProps {
  headerTitle?: string;
  showHeaderTitle?: boolean;
  /** Replaces going back one route. */
  onGoBack?: () => void;
  backButtonTestID?: string;
}

/** The header of a page that starts at the top of the screen. */
export function SimpleUserHeader({
  headerTitle,
  showHeaderTitle = false,
  onGoBack,
  backButtonTestID,
}: SimpleUserHeaderProps) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ marginTop: top }}>
      <PageHeader
        title={showHeaderTitle ? headerTitle : undefined}
        titleTestID="complete-profile-title"
        onBackPress={onGoBack ?? (() => navigation.goBack())}
        backButtonTestID={backButtonTestID}
      />
    </View>
  );
}
