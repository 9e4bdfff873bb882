import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton, generateTestID } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

interface SimpleUserHeaderProps {
  headerTitle?: string;
  showHeaderTitle?: boolean;
  /** Replaces going back one route. */
  onGoBack?: () => void;
  backButtonTestID?: string;
}

/** A page's top bar, below the status bar. */
export function SimpleUserHeader({
  headerTitle,
  showHeaderTitle = false,
  onGoBack,
  backButtonTestID,
}: SimpleUserHeaderProps) {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <BackButton
        testID={backButtonTestID}
        onPress={onGoBack ?? (() => navigation.goBack())}
        containerStyle={styles.backButton}
      />
      {showHeaderTitle && (
        <Text role="heading" {...generateTestID('complete-profile-title')} style={styles.title}>
          {headerTitle}
        </Text>
      )}
    </View>
  );
}

const BUTTON_SIZE = vp(44);

const styles = StyleSheet.create({
  bar: { ...Styles.rowCenterItems, height: vp(52), paddingHorizontal: vp(6) },
  backButton: { width: BUTTON_SIZE, height: BUTTON_SIZE },
  title: { ...Typography.h1, ...Styles.centerText, flex: 1, marginRight: BUTTON_SIZE },
});
