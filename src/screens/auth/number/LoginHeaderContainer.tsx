import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { useText } from '@/i18n/useText';
import { generateTestID } from '@/ui';
import { SimpleUserHeader } from '../profile/SimpleUserHeader';

/** Only the code screen has a title. */
export function LoginHeaderContainer({ showTitle = false }: { showTitle?: boolean }) {
  const t = useText();
  const navigation = useNavigation();
  const { name } = useRoute();
  const hasTitle = showTitle && name === 'VerificationCodeScreen';
  return (
    <LoginHeader
      title={hasTitle ? t('Verification') : undefined}
      onGoBack={() => navigation.goBack()}
    />
  );
}

function LoginHeader({ title, onGoBack }: { title?: string; onGoBack: () => void }) {
  return (
    <View {...generateTestID('header-container')}>
      <SimpleUserHeader
        headerTitle={title}
        showHeaderTitle={Boolean(title)}
        onGoBack={onGoBack}
        backButtonTestID="back-icon"
      />
    </View>
  );
}
