import { StyleSheet, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { GeneralButton, RequestError } from '@/ui';
import { vp } from '@/ui/theme';

interface LoadFailureProps {
  text: string;
  isRetrying?: boolean;
  onRetry: () => void;
}

/** Stands in for a sheet's list that could not be loaded. */
export function LoadFailure({ text, isRetrying, onRetry }: LoadFailureProps) {
  const t = useText();
  return (
    <View style={styles.block}>
      <RequestError text={text} />
      <GeneralButton label={t('Try Again')} shouldShowLoading={isRetrying} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: vp(8), padding: vp(16) } });
