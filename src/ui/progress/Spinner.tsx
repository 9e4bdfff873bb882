import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useText } from '@/i18n/useText';

/** The accessible name of whatever shows that something is loading. */
export function useLoadingLabel(): string {
  const t = useText();
  return t('Loading');
}

/** The system's spinner, with a name for screen readers. */
export function Spinner(props: ActivityIndicatorProps) {
  return <ActivityIndicator accessibilityLabel={useLoadingLabel()} {...props} />;
}
